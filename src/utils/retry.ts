import { clock } from './clock';
import { wait } from './time';

const PAUSE_MS = 1000;

/** Runs `work` again after a pause when it fails, at most `retries` more times. */
export async function retry<Result>(work: () => Promise<Result>, retries = 2): Promise<Result> {
  try {
    return await work();
  } catch (error) {
    if (!retries) throw error;
    await wait(PAUSE_MS);
    return retry(work, retries - 1);
  }
}

const FIRST_PAUSE_MS = 2000;
const LONGEST_PAUSE_MS = 30_000;

/** A timer for work that must succeed some time. Its pauses grow until the work calls `reset`. */
export function createRetryTimer() {
  let pause = FIRST_PAUSE_MS;
  let cancel: (() => void) | undefined;
  return {
    /** Replaces the attempt that is planned. */
    plan(attempt: () => void): void {
      cancel?.();
      cancel = clock.after(pause, attempt);
      pause = Math.min(pause * 2, LONGEST_PAUSE_MS);
    },
    reset(): void {
      cancel?.();
      pause = FIRST_PAUSE_MS;
    },
  };
}
