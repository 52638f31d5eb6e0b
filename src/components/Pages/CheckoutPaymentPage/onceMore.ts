/**
 * Runs the work once at a time. A call while it runs asks for one more run, whatever their number,
 * and everybody is told when the last run has ended: it saw what held when they called. The work
 * itself must not fail.
 */
export function onceMore(work: () => Promise<void>): () => Promise<void> {
  let isWanted = false;
  let running: Promise<void> | undefined;

  async function run(): Promise<void> {
    while (isWanted) {
      isWanted = false;
      await work();
    }
    running = undefined;
  }

  return () => {
    isWanted = true;
    running ??= run();
    return running;
  };
}
