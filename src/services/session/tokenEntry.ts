import { keyValueStore } from '@/platform/keyValueStore';
import { tokenVault } from '@/platform/secureStore';

export interface TokenEntry {
  get(): Promise<string | null>;
  set(token: string): Promise<void>;
  remove(): Promise<void>;
}

/**
 * A secret text in the vault. Older versions of the app kept it in plain storage: what is found
 * there moves over when it is first read.
 */
export function tokenEntry(name: string): TokenEntry {
  const put = async (token: string) => {
    // A browser would keep the word "undefined".
    if (typeof token !== 'string') throw new Error('There is no token to store');
    await tokenVault.set(name, token);
    await keyValueStore.remove(name);
  };
  return {
    async get() {
      const token = await tokenVault.get(name);
      if (token !== null) return token;
      const plain = await keyValueStore.get(name);
      if (plain !== null) await put(plain);
      return plain;
    },
    set: put,
    async remove() {
      await tokenVault.remove(name);
      await keyValueStore.remove(name);
    },
  };
}
