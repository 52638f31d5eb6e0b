/**
 * Never runs `work` twice at the same time. Any number of calls during a run cause one more run,
 * and every caller's promise resolves when the last run has ended.
 * `work` must not reject.
 */
export function coalesceRuns(work: () => Promise<void>): () => Promise<void> {
  let isRequested = false;
  let running: Promise<void> | undefined;

  async function run(): Promise<void> {
    while (isRequested) {
      isRequested = false;
      await work();
    }
    running = undefined;
  }

  return () => {
    isRequested = true;
    running ??= run();
    return running;
  };
}
