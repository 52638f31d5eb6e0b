import type { Clock } from '@/utils/clock';

interface Timer {
  due: number;
  run(): void;
  cancelReal(): void;
}

const timers = new Set<Timer>();
let offset = 0;
/**
 * The time while the clock jumps. If real time went on meanwhile, a timer started during a jump could
 * fall due after its end.
 */
let stoppedAt: number | undefined;

const now = () => stoppedAt ?? Date.now() + offset;

function after(ms: number, run: () => void) {
  const timer: Timer = { due: now() + ms, run, cancelReal: () => {} };
  timers.add(timer);
  arm(timer);
  return () => remove(timer);
}

function arm(timer: Timer) {
  timer.cancelReal();
  const real = setTimeout(() => fire(timer), Math.max(0, timer.due - now()));
  timer.cancelReal = () => clearTimeout(real);
}

function remove(timer: Timer) {
  timer.cancelReal();
  timers.delete(timer);
}

function fire(timer: Timer) {
  remove(timer);
  timer.run();
}

function every(ms: number, run: () => void) {
  const tick = () => {
    cancel = after(ms, tick);
    run();
  };
  let cancel = after(ms, tick);
  return () => cancel();
}

/** The app's clock under Jest. It follows real time, so HTTP keeps working, and can jump ahead. */
export const clock: Clock = { now, after, every };

/**
 * Jumps ahead and runs the timers that fall due, in order, letting promises continue between them.
 * A test that renders uses `advanceClock`, which wraps this in `act`.
 */
export async function advanceTime(ms: number): Promise<void> {
  const end = now() + ms;
  for (;;) {
    await new Promise((resolve) => setImmediate(resolve));
    const [next] = [...timers].filter(({ due }) => due <= end).sort((a, b) => a.due - b.due);
    if (!next) break;
    stoppedAt = Math.max(next.due, now());
    fire(next);
  }
  stoppedAt = undefined;
  offset += Math.max(0, end - now());
  timers.forEach(arm);
}

/** Returns to real time and cancels the timers that the previous test left. */
export function resetClock(): void {
  timers.forEach(remove);
  offset = 0;
  stoppedAt = undefined;
}
