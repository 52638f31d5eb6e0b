/**
 * Runs `work` while holding a lock that all browser tabs of the app share. Any number of 'shared'
 * holders run together; an 'exclusive' one runs alone. Closing or reloading a tab releases its locks.
 */
export type WithTabLock = <Result>(
  name: string,
  mode: 'shared' | 'exclusive',
  work: () => Promise<Result>,
) => Promise<Result>;
