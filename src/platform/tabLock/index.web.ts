import type { WithTabLock } from './types';

/** A page that is not served over HTTPS or from localhost has no Web Locks. */
export const withTabLock: WithTabLock = async (name, mode, work) =>
  navigator.locks ? await navigator.locks.request(name, { mode }, work) : work();
