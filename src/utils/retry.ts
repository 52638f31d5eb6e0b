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
/** These take five minutes. */
const MOST_ATTEMPTS = 13;

/** A timer that repeats work with growing pauses. It gives up after some time, until `reset`. */
export function createRetryTimer() {
  let attempts = 0;
  let cancel: (() => void) | undefined;
  return {
    /** Replaces the attempt that is planned. */
    plan(attempt: () => void): void {
      cancel?.();
      if (attempts === MOST_ATTEMPTS) return;
      cancel = clock.after(Math.min(FIRST_PAUSE_MS * 2 ** attempts, LONGEST_PAUSE_MS), attempt);
      attempts += 1;
    },
    reset(): void {
      cancel?.();
      attempts = 0;
    },
  };
}
