import * as SecureStore from 'expo-secure-store';
import type { KeyValueStore } from '../keyValueStore/types';
import { safeKey } from './safeKey';
import type { SecureStores } from './types';

// By default iOS refuses to read an entry while the phone is locked, when a push message can wake
// the app.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };

const deviceStore: KeyValueStore = {
  get: (key) => SecureStore.getItemAsync(safeKey(key)),
  set: (key, value) => SecureStore.setItemAsync(safeKey(key), value, options),
  remove: (key) => SecureStore.deleteItemAsync(safeKey(key)),
};

export const { secureStore, tokenVault }: SecureStores = {
  secureStore: deviceStore,
  tokenVault: deviceStore,
};
