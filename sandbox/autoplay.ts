/**
 * Runs the scripted events (an order moves on, an attendant answers) for someone trying the app.
 * It is off in tests, which call the same steps by hand.
 */
export class Autoplay {
  private readonly timers = new Set<NodeJS.Timeout>();
  private readonly isOn: boolean;

  constructor(isOn = false) {
    this.isOn = isOn;
  }

  after(ms: number, step: () => void): void {
    if (!this.isOn) return;
    const timer = setTimeout(() => {
      this.timers.delete(timer);
      step();
    }, ms);
    this.timers.add(timer);
  }

  stop(): void {
    this.timers.forEach(clearTimeout);
    this.timers.clear();
  }
}
