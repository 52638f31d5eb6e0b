import type { KeyValueStore } from '../keyValueStore/types';
import { pageStorage } from '../keyValueStore/pageStorage';
import type { SecureStores } from './types';

const kept = new Map<string, string>();

const memory: KeyValueStore = {
  get: async (key) => kept.get(key) ?? null,
  set: async (key, value) => void kept.set(key, value),
  remove: async (key) => void kept.delete(key),
};

// A page has no safe place on disk. A password therefore lives as long as the page, and a token
// as long as its tab, so that a reload does not end the session.
export const { secureStore, tokenVault }: SecureStores = {
  secureStore: memory,
  tokenVault: pageStorage(() => sessionStorage),
};
