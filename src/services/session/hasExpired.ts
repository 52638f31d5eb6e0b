import { clock } from '@/utils/clock';

/** The back ends' clock minus the device's, which can be hours off. Known after a sign-in. */
let clockOffset = 0;

/** The seconds in a JWT's claim, as milliseconds; NaN when it can't be read. */
function timeIn(token: string, claim: 'iat' | 'exp'): number {
  try {
    const payload = token.split('.')[1]!.replaceAll('-', '+').replaceAll('_', '/');
    return JSON.parse(atob(payload))[claim] * 1000;
  } catch {
    return NaN;
  }
}

/** Call with a JWT that has just been issued. */
export function learnClockOffset(token: string): void {
  clockOffset = timeIn(token, 'iat') - clock.now() || 0;
}

/** Whether a JWT's `exp` has passed. A token without a readable `exp` counts as valid. */
export const hasExpired = (token: string, now = clock.now() + clockOffset): boolean =>
  timeIn(token, 'exp') <= now;
