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
