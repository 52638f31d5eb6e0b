import { device } from '../../../test/device';
import { userTokenStore } from './userTokenStore';
import { keyValueStore } from '@/platform/keyValueStore';
import { tokenVault } from '@/platform/secureStore';

const { getToken, removeToken, removeTokenIfMatches, saveToken } = userTokenStore;

beforeEach(removeToken);

test('a read after an unawaited save returns the saved token', async () => {
  saveToken('a');
  expect(await getToken()).toBe('a');
});

test('on a device whose secure store fails, a login lasts until the app is closed', async () => {
  await saveToken('a');
  device.refuse('secureStore.get');
  device.refuse('secureStore.set');
  await saveToken('b');
  expect(await getToken()).toBe('b');

  device.reset();
  expect(await tokenVault.get('@norvZuvido:token')).toBeNull();
  expect(await keyValueStore.get('@norvZuvido:token')).toBeNull();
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
