import * as SecureStore from 'expo-secure-store';
import { userTokenStore } from './userTokenStore';
import { keyValueStore } from '@/platform/keyValueStore';

const { getToken, removeToken, removeTokenIfMatches, saveToken } = userTokenStore;

beforeEach(removeToken);

test('a token saved without waiting is there for whoever asks next', async () => {
  saveToken('a');
  expect(await getToken()).toBe('a');
});

test('a write that fails is its caller’s matter alone', async () => {
  await saveToken('a');
  jest.spyOn(SecureStore, 'setItemAsync').mockRejectedValueOnce(new Error('disk full'));
  const failing = saveToken('b');
  const reading = getToken();
  await expect(failing).rejects.toThrow('disk full');
  expect(await reading).toBe('a');
});

test('a token goes only while it is the expected one', async () => {
  expect(await removeTokenIfMatches('a')).toBe(false);
  saveToken('b');
  expect(await removeTokenIfMatches('a')).toBe(false);
  expect(await removeTokenIfMatches('b')).toBe(true);
  expect(await getToken()).toBeNull();
});

test('no token is not stored as a word', async () => {
  await expect(saveToken(undefined as unknown as string)).rejects.toThrow();
});

test('a token of an older version leaves plain storage when it is first read', async () => {
  await keyValueStore.set('@norvZuvido:token', 'old');
  expect(await getToken()).toBe('old');
  expect(await keyValueStore.get('@norvZuvido:token')).toBeNull();
  expect(await getToken()).toBe('old');
});
