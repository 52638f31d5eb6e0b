import type { KeyValueStore } from '../keyValueStore/types';

export interface SecureStores {
  /** The e-mail and password behind biometric login. */
  secureStore: KeyValueStore;
  /** The session's tokens. */
  tokenVault: KeyValueStore;
}
