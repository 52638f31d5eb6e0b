/**
 * One promise chain: work handed to the queue begins when all earlier work has ended, well or not.
 * The caller gets its own result or failure. Work that waits for its own queue would wait for ever.
 */
export function serialQueue(): <T>(work: () => T | Promise<T>) => Promise<T> {
  let last: Promise<unknown> = Promise.resolve();
  return (work) => {
    const result = last.then(work);
    last = result.catch(() => undefined);
    return result;
  };
}
