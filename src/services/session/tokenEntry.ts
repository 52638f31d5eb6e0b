import { keyValueStore } from '@/platform/keyValueStore';
import type { KeyValueStore } from '@/platform/keyValueStore/types';
import { tokenVault } from '@/platform/secureStore';
import type { SecureEntry } from '@/platform/secureStore/emptyAfterReinstall';
import { printError } from '@/utils/printError';

export interface TokenEntry {
  get(): Promise<string | null>;
  set(token: string): Promise<void>;
  remove(): Promise<void>;
}

/**
 * The tokens of this run, by entry; null for a removed one. The device only keeps a copy for the next
 * start: some phones' secure stores fail, and a browser can refuse its storage. There a login lasts
 * until the app is closed.
 */
const held = new Map<string, string | null>();

/** A secret in the token vault. Older app versions used plain storage; its value moves on first read. */
export function tokenEntry(name: SecureEntry | `${SecureEntry}:owner`): TokenEntry {
  // A store that refuses a removal may still overwrite. An empty token reads as a missing one.
  const clearIn = (place: KeyValueStore) => place.remove(name).catch(() => place.set(name, ''));

  async function store(token: string): Promise<void> {
    await tokenVault.set(name, token);
    await clearIn(keyValueStore).catch(() => undefined);
  }

  async function read(): Promise<string | null> {
    // Android can lose the key of an entry. The token then counts as missing, and the next sign-in
    // replaces it.
    const stored = await tokenVault.get(name).catch(() => null);
    if (stored) return stored;
    const plain = await keyValueStore.get(name).catch(() => null);
    // When the vault refuses it, the token stays in plain storage for the next start.
    if (plain) await store(plain).catch(() => undefined);
    return plain || null;
  }

  /** A vault that refuses must not leave the token in plain storage. */
  const clear = () =>
    Promise.all([clearIn(tokenVault), clearIn(keyValueStore)]).catch((error) =>
      printError('Token not removed:', error),
    );

  return {
    async get() {
      if (!held.has(name)) {
        const stored = await read();
        // It may have been replaced or removed meanwhile.
        if (stored && !held.has(name)) held.set(name, stored);
      }
      return held.get(name) ?? null;
    },

    /** Rejects only for a missing token. */
    async set(token) {
      // Browser storage would store the string "undefined".
      if (typeof token !== 'string') throw new Error('There is no token to store');
      held.set(name, token);
      try {
        await store(token);
      } catch (error) {
        printError('Token not stored:', error);
        // The next start must not find the former token.
        await clear();
      }
    },

    /** Never rejects. */
    async remove() {
      held.set(name, null);
      await clear();
    },
  };
}
