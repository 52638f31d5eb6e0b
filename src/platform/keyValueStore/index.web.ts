import { pageStorage } from './pageStorage';
import type { KeyValueStore } from './types';

/** What the app remembers after it ends. Nothing secret: see secureStore. */
export const keyValueStore: KeyValueStore = pageStorage(() => localStorage);
