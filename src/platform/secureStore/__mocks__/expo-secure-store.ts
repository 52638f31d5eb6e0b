import { nativeCall } from '../../../../test/device';
import { safeKey } from '../safeKey';

// Jest stand-in. It rejects the keys that the real store rejects, and starts with the app account's
// token, as any phone does after its first start.
const kept = new Map([[safeKey('@norvZuvido:auth'), sandbox.state.userPool.signIn().IdToken]]);

function checked(key: string): string {
  if (!/^[\w.-]+$/.test(key)) throw new Error(`Invalid key: ${key}`);
  return key;
}

export const getItemAsync = nativeCall(
  'secureStore.get',
  (key: string) => kept.get(checked(key)) ?? null,
);
export const setItemAsync = nativeCall('secureStore.set', (key: string, value: string) => {
  kept.set(checked(key), value);
});
export const deleteItemAsync = nativeCall('secureStore.delete', (key: string) => {
  kept.delete(checked(key));
});
