import { advanceTime } from '../../../test/clock';
import { device } from '../../../test/device';
import { tokenEntry } from './tokenEntry';
import { userTokenStore } from './userTokenStore';
import { keyValueStore } from '@/platform/keyValueStore';
import { tokenVault } from '@/platform/secureStore';

const { getToken, removeToken, removeTokenIfMatches, saveToken } = userTokenStore;

beforeEach(() => {
  jest.spyOn(console, 'error').mockReturnValue();
  return removeToken();
});

test('a read after an unawaited save returns the saved token', async () => {
  saveToken('a');
  expect(await getToken()).toBe('a');
});

/** What the next start of the app will find. */
const stored = async () =>
  (await tokenVault.get('@norvZuvido:token')) || (await keyValueStore.get('@norvZuvido:token'));

test.each([
  ['to read', ['secureStore.get'], 'b'],
  ['to write', ['secureStore.set'], null],
  ['to remove', ['secureStore.delete'], 'b'],
  ['to read and write', ['secureStore.get', 'secureStore.set'], null],
] as const)(
  'on a device whose secure store refuses %s, a login lasts until the app is closed, and a logout for good',
  async (_what, refused, nextStart) => {
    const refuse = () => refused.forEach(device.refuse);
    await saveToken('a');
    refuse();
    await saveToken('b');
    expect(await getToken()).toBe('b');
    device.reset();
    expect(await stored()).toBe(nextStart);

    refuse();
    await removeToken();
    expect(await getToken()).toBeNull();
    device.reset();
    expect(await stored()).toBeFalsy();
  },
);

test('a secure store that hangs delays a login by five seconds, and its late write undoes no logout', async () => {
  const release = device.hang('secureStore.set');
  const saving = saveToken('a');
  await advanceTime(5000);
  await saving;
  expect(await getToken()).toBe('a');
  await removeToken();
  release();
  await new Promise(setImmediate);
  expect(await stored()).toBeNull();
});

test('a logout lasts although the secure store has never finished writing another entry', async () => {
  await saveToken('a');
  device.hang('secureStore.set');
  void tokenEntry('@norvZuvido:auth').set('app token');
  await advanceTime(5000);
  await removeToken();
  await new Promise(setImmediate);
  expect(await stored()).toBeNull();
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

test('a token in plain storage is migrated on first read, if the secure store takes it', async () => {
  const migrated = '@norvZuvido:idTokenPontiva';
  await keyValueStore.set(migrated, 'old');
  expect(await tokenEntry(migrated).get()).toBe('old');
  expect([await keyValueStore.get(migrated), await tokenVault.get(migrated)]).toEqual([
    null,
    'old',
  ]);

  const refused = '@norvZuvido:refreshTokenPontiva';
  await keyValueStore.set(refused, 'old');
  device.refuse('secureStore.set');
  device.refuse('secureStore.delete');
  const entry = tokenEntry(refused);
  expect(await entry.get()).toBe('old');
  expect(await keyValueStore.get(refused)).toBe('old');
  await entry.remove();
  expect([await entry.get(), await keyValueStore.get(refused)]).toEqual([null, null]);
});
