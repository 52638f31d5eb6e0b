import * as SecureStore from 'expo-secure-store';
import type { KeyValueStore } from '../keyValueStore/types';
import { emptyAfterReinstall } from './emptyAfterReinstall';
import { safeKey } from './safeKey';
import type { SecureStores } from './types';
import { printError } from '@/utils/printError';
import { serialQueue } from '@/utils/serialQueue';
import { withTimeout } from '@/utils/time';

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

const LIMIT_MS = 5000;

/**
 * Some phones' stores never respond, and no request is sent before the app token has been read. After
 * the limit, and then at once until the store responds again, `giveUp` is called instead.
 */
function createLimit() {
  let isHanging = false;
  return async <Result>(operation: Promise<Result>, giveUp: () => Result): Promise<Result> => {
    let hasResponded = false;
    const onResponse = () => {
      hasResponded = true;
      isHanging = false;
    };
    operation.then(onResponse, onResponse);
    try {
      return await withTimeout(operation, isHanging ? 0 : LIMIT_MS);
    } catch (error) {
      if (hasResponded) throw error;
      isHanging = true;
      return giveUp();
    }
  };
}

const limitRead = createLimit();
const limitSet = createLimit();
const limitRemoval = createLimit();

/** One per entry, because a write that never ends must not hold back the removals of a logout. */
const queues = new Map<string, ReturnType<typeof serialQueue>>();

/** The writes of an entry run in order. One that takes too long goes on in the background. */
function write(key: string, limit: typeof limitSet, work: () => Promise<void>): Promise<void> {
  const enqueue = queues.get(key) ?? serialQueue();
  queues.set(key, enqueue);
  return limit(
    enqueue(() => isChecked().then(work)),
    () => undefined,
  );
}

const deviceStore: KeyValueStore = {
  get: (key) =>
    limitRead(
      isChecked().then(() => rawStore.get(key)),
      () => null,
    ),
  set: (key, value) => write(key, limitSet, () => rawStore.set(key, value)),
  remove: (key) => write(key, limitRemoval, () => rawStore.remove(key)),
};

export const { secureStore, tokenVault }: SecureStores = {
  secureStore: deviceStore,
  tokenVault: deviceStore,
};
