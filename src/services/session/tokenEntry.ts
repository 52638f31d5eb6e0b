import { keyValueStore } from '@/platform/keyValueStore';
import { tokenVault } from '@/platform/secureStore';
import type { SecureEntry } from '@/platform/secureStore/emptyAfterReinstall';

export interface TokenEntry {
  get(): Promise<string | null>;
  set(token: string): Promise<void>;
  remove(): Promise<void>;
}

/**
 * A secret in the token vault. Older app versions used plain storage; such a value is migrated on
 * first read.
 */
export function tokenEntry(name: SecureEntry | `${SecureEntry}:owner`): TokenEntry {
  const put = async (token: string) => {
    // Browser storage would store the string "undefined".
    if (typeof token !== 'string') throw new Error('There is no token to store');
    await tokenVault.set(name, token);
    await keyValueStore.remove(name);
  };
  return {
    async get() {
      // Android can lose the key of an entry, and a browser can refuse its storage. The token then
      // counts as missing, and the next sign-in replaces it.
      const token = await tokenVault.get(name).catch(() => null);
      if (token !== null) return token;
      const plain = await keyValueStore.get(name).catch(() => null);
      // When the vault refuses it, the token stays in plain storage and can still be used.
      if (plain !== null) await put(plain).catch(() => undefined);
      return plain;
    },
    set: put,
    async remove() {
      // A vault that refuses must not leave the token in plain storage.
      await Promise.all([tokenVault.remove(name), keyValueStore.remove(name)]);
    },
  };
}
