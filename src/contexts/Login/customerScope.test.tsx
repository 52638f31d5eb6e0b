import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { customers } from '../../../sandbox/customers/data/customers.ts';
import { settled } from '../../../test/settled';
import { useWholeLogin } from '../../../test/useWholeLogin';
import { updateAddress } from './addresses';
import { handleLogout } from './handleLogout';
import { LoginProvider } from './LoginProvider';
import { setLogin, useLoginSession } from './loginSession';
import { loadCustomer, openSession } from './passwordLogin';
import { masterDataService } from '@/services/customers/masterData';
import type { Credentials } from '@/services/session/biometricCredentials';
import { onCustomerLeft, sameCustomer } from '@/services/session/currentCustomer';
import { sessionExpiryBus } from '@/services/session/sessionExpiryBus';
import { userTokenStore } from '@/services/session/userTokenStore';
import { raw } from '@/services/http/read';
import { useFetch } from '@/services/http/useFetch';
import { DataCache } from '@/startUp/DataCache';

const { oddCharacters: ana, adult: maria } = customers;

const wrapper = ({ children }: { children: ReactNode }) => (
  <DataCache>
    <LoginProvider>{children}</LoginProvider>
  </DataCache>
);
const openApp = () => renderHook(useWholeLogin, { wrapper });

async function logIn(customer: Credentials) {
  await act(async () => {
    await openSession(customer);
    setLogin(customer.email);
  });
  await waitFor(() => {
    const { userData, allAdresses, isLoading } = useLoginSession.getState();
    expect([userData, isLoading]).toMatchObject([{ email: customer.email }, false]);
    expect(allAdresses).not.toEqual([]);
  });
}

const logOut = async () => await act(() => handleLogout());

beforeEach(() => userTokenStore.removeToken());

describe.each<[string, () => Promise<unknown>]>([
  ['a logout', logOut],
  ["a logout and another customer's login", () => logOut().then(() => logIn(maria))],
  ["another customer's login without a logout", () => logIn(maria)],
  ["another customer's token, before that customer is known", () => act(() => openSession(maria))],
  ["a logout and the same customer's login", () => logOut().then(() => logIn(ana))],
])('after %s', (_change, changeCustomer) => {
  beforeEach(async () => {
    await openApp();
    await logIn(ana);
  });

  test('a late 401 is not resent and starts no renewal', async () => {
    sandbox.fault('AD/documents', { status: 401, times: 1 });
    const held = sandbox.hold('AD/documents', { times: 1 });
    const saving = updateAddress({ street: 'Rua da Ana' }).catch(() => 'failed');
    await held.arrived;
    await changeCustomer();
    held.release();
    expect(await saving).toBe('failed');
    expect(sandbox.requests('AD/documents')).toHaveLength(1);
    expect(sessionExpiryBus.isHandlingSessionExpired()).toBe(false);
  });

  test('a late record triggers no address search', async () => {
    const search = sandbox.requests('AD/search').at(-1)!.route;
    const held = sandbox.hold('CL/search', { times: 1 });
    const loading = masterDataService.getAllAddressesByEmail(ana.email).catch(() => 'failed');
    await held.arrived;
    await changeCustomer();
    const before = sandbox.requests(search).length;
    held.release();
    expect(await loading).toBe('failed');
    expect(sandbox.requests(search)).toHaveLength(before);
  });

  test('features are told once that the customer left', async () => {
    const isSameCustomer = sameCustomer();
    const onLeft = jest.fn(() => expect(isSameCustomer()).toBe(false));
    const unsubscribe = onCustomerLeft(onLeft);
    await changeCustomer();
    unsubscribe();
    expect(isSameCustomer()).toBe(false);
    expect(onLeft).toHaveBeenCalledTimes(1);
  });
});

describe('when responses to logins arrive in another order, the latest wish counts', () => {
  const isLoggedIn = async (login: Promise<unknown>) => {
    const [{ status }] = await act(() => Promise.allSettled([login]));
    return status === 'fulfilled';
  };

  test('a login does not outlast a later login and logout', async () => {
    await openApp();
    const held = sandbox.hold('classic/validate', { times: 1 });
    const first = openSession(ana);
    await held.arrived;
    await logIn(maria);
    await logOut();
    held.release();
    expect(await isLoggedIn(first)).toBe(false);
    expect(await userTokenStore.getToken()).toBeNull();
  });

  test('a login without a customer record does not log out who has logged in since', async () => {
    await openApp();
    sandbox.state.records.CL = sandbox.state.records.CL.filter(({ email }) => email !== ana.email);
    await act(() => openSession(ana));
    const first = loadCustomer();
    await waitFor(() => expect(sandbox.requests('CL/search')).not.toEqual([]));
    await logIn(maria);
    expect(await isLoggedIn(first)).toBe(false);
    expect(await userTokenStore.getOwner()).toBe(maria.email);
  });

  test('the later of two logins replaces the earlier', async () => {
    const held = [1, 2].map(() => sandbox.hold('classic/validate', { times: 1 }));
    const first = openSession(ana);
    await held[1]!.arrived;
    const second = openSession(maria);
    await held[0]!.arrived;
    held[1]!.release();
    expect(await isLoggedIn(first)).toBe(true);
    held[0]!.release();
    expect(await isLoggedIn(second)).toBe(true);
    expect(await userTokenStore.getOwner()).toBe(maria.email);
  });
});

test('the offline screen does not end the session', async () => {
  const app = await openApp();
  await logIn(ana);
  const isSameCustomer = sameCustomer();
  await app.unmount();
  expect(isSameCustomer()).toBe(true);
  const again = await openApp();
  await waitFor(() => expect(again.result.current.isLogged).toBe(true));
  expect(isSameCustomer()).toBe(true);
});

test("a guest's 401 starts no renewal", async () => {
  sandbox.fault('CL/search', { status: 401 });
  await expect(masterDataService.getDocuments(ana.email)).rejects.toThrow('401');
  expect(sessionExpiryBus.isHandlingSessionExpired()).toBe(false);
});

test('a logout clears the cached GETs', async () => {
  await openApp();
  await logIn(ana);
  sandbox.fault('/proxy/cached', { status: 200, body: { owner: 'Ana' }, times: 1 });
  const read = () => renderHook(() => useFetch('/cached', raw).data, { wrapper: DataCache });
  const first = await read();
  await waitFor(() => expect(first.result.current).toEqual({ owner: 'Ana' }));
  await first.unmount();

  await logOut();
  const second = await read();
  expect(second.result.current).toBeUndefined();
  await settled();
});
