import * as SecureStore from 'expo-secure-store';
import type { KeyValueStore } from '../keyValueStore/types';
import { emptyAfterReinstall } from './emptyAfterReinstall';
import { safeKey } from './safeKey';
import type { SecureStores } from './types';
import { printError } from '@/utils/printError';

// By default iOS refuses to read an entry while the phone is locked, when a push message can wake
// the app.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };

const rawStore: KeyValueStore = {
  get: (key) => SecureStore.getItemAsync(safeKey(key)),
  set: (key, value) => SecureStore.setItemAsync(safeKey(key), value, options),
  remove: (key) => SecureStore.deleteItemAsync(safeKey(key)),
};

let checked: Promise<void> | undefined;

/** Runs once, before the first access. After a failure the next start of the app tries again. */
const isChecked = () =>
  (checked ??= emptyAfterReinstall(rawStore).catch((error) =>
    printError('Erro ao verificar a instalação:', error),
  ));

const deviceStore: KeyValueStore = {
  get: (key) => isChecked().then(() => rawStore.get(key)),
  set: (key, value) => isChecked().then(() => rawStore.set(key, value)),
  remove: (key) => isChecked().then(() => rawStore.remove(key)),
};

export const { secureStore, tokenVault }: SecureStores = {
  secureStore: deviceStore,
  tokenVault: deviceStore,
};
