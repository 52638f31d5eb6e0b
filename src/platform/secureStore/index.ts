import * as SecureStore from 'expo-secure-store';
import type { KeyValueStore } from '../keyValueStore/types';
import { safeKey } from './safeKey';
import type { SecureStores } from './types';

const deviceStore: KeyValueStore = {
  get: (key) => SecureStore.getItemAsync(safeKey(key)),
  set: (key, value) => SecureStore.setItemAsync(safeKey(key), value),
  remove: (key) => SecureStore.deleteItemAsync(safeKey(key)),
};

export const { secureStore, tokenVault }: SecureStores = {
  secureStore: deviceStore,
  tokenVault: deviceStore,
};
