import { pageStorage } from './pageStorage';
import type { KeyValueStore } from './types';

/** Persistent, unencrypted storage. Secrets belong in secureStore. */
export const keyValueStore: KeyValueStore = pageStorage(() => localStorage);
