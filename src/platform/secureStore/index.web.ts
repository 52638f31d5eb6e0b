import type { KeyValueStore } from '../keyValueStore/types';
import { pageStorage } from '../keyValueStore/pageStorage';
import type { SecureStores } from './types';

const kept = new Map<string, string>();

const memory: KeyValueStore = {
  get: async (key) => kept.get(key) ?? null,
  set: async (key, value) => void kept.set(key, value),
  remove: async (key) => void kept.delete(key),
};

// A browser has no secure storage. Passwords stay in memory; tokens go to sessionStorage, so that a
// reload does not end the session.
export const { secureStore, tokenVault }: SecureStores = {
  secureStore: memory,
  tokenVault: pageStorage(() => sessionStorage),
};
