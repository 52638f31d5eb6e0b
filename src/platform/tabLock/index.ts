import type { WithTabLock } from './types';

/** A phone runs one instance of the app. */
export const withTabLock: WithTabLock = (_name, _mode, work) => work();
