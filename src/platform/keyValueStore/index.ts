import AsyncStorage from '@react-native-async-storage/async-storage';
import type { ListableKeyValueStore } from './types';

/** Persistent, unencrypted storage. Secrets belong in secureStore. */
export const keyValueStore: ListableKeyValueStore = {
  get: (key) => AsyncStorage.getItem(key),
  set: (key, value) => AsyncStorage.setItem(key, value),
  remove: (key) => AsyncStorage.removeItem(key),
  keys: () => AsyncStorage.getAllKeys(),
};
