interface Tap {
  x: number;
  y: number;
  /** When the touch started, in milliseconds. */
  at: number;
}

/** From the start of one touch to the start of the next. */
const DOUBLE_TAP_MS = 400;
const SAME_SPOT = 24;

/** Whether `tap` follows `former` in the same spot, within the time of a double tap. */
export const follows = (tap: Tap, former?: Tap): boolean =>
  former !== undefined &&
  tap.at - former.at < DOUBLE_TAP_MS &&
  Math.hypot(tap.x - former.x, tap.y - former.y) < SAME_SPOT;

/** Remembers what the first of several quick taps met. */
export function createFirstTap(inFront: () => unknown) {
  let met: unknown[] = [];
  return {
    remember: (control: unknown) => void (met = [control, inFront()]),
    met: (control: unknown) => met[0] === control && met[1] === inFront(),
  };
}
