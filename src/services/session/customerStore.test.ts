import {
  forgetCustomer,
  sameCustomer,
  setCurrentCustomer,
  useCurrentCustomer,
} from './currentCustomer';
import { claimStoredEntries, customerStore, storedCustomer } from './customerStore';
import { userTokenStore } from './userTokenStore';
import { keyValueStore } from '@/platform/keyValueStore';

const [maria, bruno] = ['maria@example.com', 'bruno@example.com'];
const PREFILL = '@norvZuvido:faleConoscoPrefill';
const CHAT = '@hashConnection';

/** Another browser tab shares the plain storage, but not the token or the memory. */
async function openTab(email: string) {
  await userTokenStore.removeToken();
  useCurrentCustomer.setState(email, true);
}

afterEach(forgetCustomer);

test('with a customer in each of two tabs, nobody reads what the other has stored', async () => {
  await openTab(maria);
  await customerStore.set(PREFILL, 'Maria');
  await openTab(bruno);
  expect(await customerStore.get(PREFILL)).toBeNull();
  await openTab('');
  expect(await customerStore.get(PREFILL)).toBeNull();
  await customerStore.set(CHAT, 'hash of a guest');
  await openTab(maria);
  expect(await customerStore.get(PREFILL)).toBe('Maria');
  expect(await customerStore.get(CHAT)).toBeNull();
});

test.each([PREFILL, CHAT] as const)(
  'an older version stored %s, which is read until somebody logs in',
  async (name) => {
    await keyValueStore.set(name, 'Maria');
    setCurrentCustomer(maria);
    expect(await customerStore.get(name)).toBe('Maria');
    await claimStoredEntries(bruno);
    expect(await keyValueStore.get(name)).toBeNull();
  },
);

test("a guest's chat goes on after his login, and the next customer does not continue it", async () => {
  await openTab('');
  await customerStore.set(CHAT, 'hash');
  await claimStoredEntries(maria);
  setCurrentCustomer(maria);
  expect(await customerStore.get(CHAT)).toBe('hash');
  await openTab('');
  expect(await customerStore.get(CHAT)).toBeNull();
  await claimStoredEntries(bruno);
  expect(await keyValueStore.get(CHAT)).toBeNull();
});

test('a write that a logout overtakes stores nothing', async () => {
  setCurrentCustomer(maria);
  const isSameCustomer = sameCustomer();
  const writing = customerStore.set('LOGIN_DITO', 'CPF');
  const leaving = forgetCustomer();
  expect(isSameCustomer()).toBe(false);
  await Promise.all([writing, leaving]);
  expect((await keyValueStore.keys()).filter((key) => key.startsWith('LOGIN_DITO'))).toEqual([]);
});

test('the owner of the stored token is known before the platform has been asked', async () => {
  await userTokenStore.saveToken('token', ' Maria@Example.com');
  expect(await storedCustomer()).toBe(maria);
  await userTokenStore.removeToken();
  expect(await storedCustomer()).toBe('');
});
