import { keyValueStore } from '../keyValueStore';
import type { KeyValueStore } from '../keyValueStore/types';

/** Every entry of the secure stores. A token can have a second entry, which names its owner. */
const ENTRIES = [
  '@norvZuvido:token',
  '@norvZuvido:tokenOwner',
  '@norvZuvido:auth',
  '@norvZuvido:protocols',
  '@norvZuvido:agreedDelivery',
  '@norvZuvido:ownRecord',
  '@norvZuvido:ownAddresses',
  '@norvZuvido:idTokenPontiva',
  '@norvZuvido:refreshTokenPontiva',
  '@myApp:biometricEmail',
  '@myApp:biometricPass',
] as const;

export type SecureEntry = (typeof ENTRIES)[number];

const INSTALLED = 'secureStoreInstalled';

/**
 * An iPhone keeps the secure entries of a deleted app, so a new install would open logged in. Plain
 * storage goes with the app: without the marker in it, the entries are of an earlier install. An
 * update from a version without the marker still finds its other plain entries.
 */
export async function emptyAfterReinstall(store: KeyValueStore): Promise<void> {
  const state = await keyValueStore.get(INSTALLED);
  if (state === 'true') return;
  if (state === 'emptying' || !(await keyValueStore.keys()).length) {
    // Lets the next start try again after a failure, when plain storage is no longer empty.
    await keyValueStore.set(INSTALLED, 'emptying');
    const names = ENTRIES.flatMap((name) => [name, `${name}:owner`]);
    await Promise.all(names.map((name) => store.remove(name)));
  }
  await keyValueStore.set(INSTALLED, 'true');
}
