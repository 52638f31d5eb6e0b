import * as SecureStore from 'expo-secure-store';
import { device } from '../../../test/device';
import { userTokenStore } from './userTokenStore';
import { keyValueStore } from '@/platform/keyValueStore';

const { getToken, removeToken, removeTokenIfMatches, saveToken } = userTokenStore;

beforeEach(removeToken);

test('a read after an unawaited save returns the saved token', async () => {
  saveToken('a');
  expect(await getToken()).toBe('a');
});

test('a failed write rejects only its own caller', async () => {
  await saveToken('a');
  jest.spyOn(SecureStore, 'setItemAsync').mockRejectedValueOnce(new Error('disk full'));
  const failing = saveToken('b');
  const reading = getToken();
  await expect(failing).rejects.toThrow('disk full');
  expect(await reading).toBe('a');
});

test('removeTokenIfMatches removes only the expected token', async () => {
  expect(await removeTokenIfMatches('a')).toBe(false);
  saveToken('b');
  expect(await removeTokenIfMatches('a')).toBe(false);
  expect(await removeTokenIfMatches('b')).toBe(true);
  expect(await getToken()).toBeNull();
});

test('an undefined token is not stored as a string', async () => {
  await expect(saveToken(undefined as unknown as string)).rejects.toThrow();
});

test('a token in plain storage is migrated on first read', async () => {
  await keyValueStore.set('@norvZuvido:token', 'old');
  expect(await getToken()).toBe('old');
  expect(await keyValueStore.get('@norvZuvido:token')).toBeNull();
  expect(await getToken()).toBe('old');
});

test('a token in plain storage can be used until the logout on a device whose secure store refuses it', async () => {
  await keyValueStore.set('@norvZuvido:token', 'old');
  device.refuse('secureStore.set');
  device.refuse('secureStore.delete');
  expect(await getToken()).toBe('old');
  await expect(removeToken()).rejects.toThrow('refused');
  expect(await getToken()).toBeNull();
});
