import type { KeyValueStore } from './types';

/** One of the browser's storages. It is asked for late, since a page may be refused it. */
export const pageStorage = (storage: () => Storage): KeyValueStore => ({
  get: async (key) => storage().getItem(key),
  set: async (key, value) => storage().setItem(key, value),
  remove: async (key) => storage().removeItem(key),
});
