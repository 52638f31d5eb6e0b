import { keyValueStore } from '@/platform/keyValueStore';
import { tokenVault } from '@/platform/secureStore';
import type { SecureEntry } from '@/platform/secureStore/emptyAfterReinstall';
import { printError } from '@/utils/printError';

export interface TokenEntry {
  get(): Promise<string | null>;
  set(token: string): Promise<void>;
  remove(): Promise<void>;
}

/**
 * The tokens of this run, by entry; null for one that could not be removed. Some phones' secure
 * stores fail, and a browser can refuse its storage: there a login lasts until the app is closed.
 */
const held = new Map<string, string | null>();

/**
 * A secret in the token vault. Older app versions used plain storage; such a value is migrated on
 * first read.
 */
export function tokenEntry(name: SecureEntry | `${SecureEntry}:owner`): TokenEntry {
  const store = async (token: string) => {
    await tokenVault.set(name, token);
    await keyValueStore.remove(name);
  };
  // A vault that refuses must not leave the token in plain storage.
  const clear = () => Promise.all([tokenVault.remove(name), keyValueStore.remove(name)]);
  return {
    async get() {
      const token = held.get(name);
      if (token !== undefined) return token;
      // Android can lose the key of an entry, and a browser can refuse its storage. The token then
      // counts as missing, and the next sign-in replaces it.
      const stored = await tokenVault.get(name).catch(() => null);
      if (stored !== null) return stored;
      const plain = await keyValueStore.get(name).catch(() => null);
      // When the vault refuses it, the token stays in plain storage and can still be used.
      if (plain !== null) await store(plain).catch(() => undefined);
      return plain;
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
        await clear().catch(() => undefined);
      }
    },

    async remove() {
      held.set(name, null);
      await clear();
      held.delete(name);
    },
  };
}
