import { pageStorage } from './pageStorage';
import type { ListableKeyValueStore } from './types';

/** Persistent, unencrypted storage. Secrets belong in secureStore. */
export const keyValueStore: ListableKeyValueStore = pageStorage(() => localStorage);
