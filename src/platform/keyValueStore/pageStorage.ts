import type { ListableKeyValueStore } from './types';

/** Wraps a browser storage. It is accessed on each call, because the access itself can throw. */
export const pageStorage = (storage: () => Storage): ListableKeyValueStore => ({
  get: async (key) => storage().getItem(key),
  set: async (key, value) => storage().setItem(key, value),
  remove: async (key) => storage().removeItem(key),
  keys: async () => Object.keys(storage()),
});
