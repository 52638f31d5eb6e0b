/**
 * Runs tasks one at a time, in order, even after a failure. Each caller gets its own result or
 * error. A task that awaits its own queue deadlocks.
 */
export function serialQueue(): <T>(work: () => T | Promise<T>) => Promise<T> {
  let last: Promise<unknown> = Promise.resolve();
  return (work) => {
    const result = last.then(work);
    last = result.catch(() => undefined);
    return result;
  };
}
