import { act, renderHook, waitFor } from '@testing-library/react-native';
import { advanceClock } from '../../../test/advanceClock';
import { settled } from '../../../test/settled';
import { customers } from '../../../sandbox/customers/data/customers.ts';
import { useWholeLogin } from '../../../test/useWholeLogin';
import { deleteAddress, updateAddress } from './addresses';
import { checkLogin } from './checkLogin';
import { handleLogout } from './handleLogout';
import { LoginProvider } from './LoginProvider';
import { setLogin, setUserToken } from './loginSession';
import { keyValueStore } from '@/platform/keyValueStore';
import { onCustomerLeft } from '@/services/session/currentCustomer';
import { handleLogin } from '@/services/identity/handleLogin';
import { sessionStart } from '@/services/session/sessionStart';
import { userTokenStore } from '@/services/session/userTokenStore';

const { adult, noOrders, oddCharacters } = customers;

const openApp = () => renderHook(useWholeLogin, { wrapper: LoginProvider });
type App = Awaited<ReturnType<typeof openApp>>;

/** The steps that the login screens perform. */
async function logIn({ result }: App, { email, password }: { email: string; password: string }) {
  await act(async () => {
    const { data } = await handleLogin(email, password);
    const token = data!.authCookie!.Value!;
    await userTokenStore.saveToken(token);
    setUserToken(token);
    setLogin(email);
  });
  await waitFor(() => expect(result.current.isLogged).toBe(true));
}

const hasAddresses = ({ result }: App, count: number) =>
  waitFor(() => {
    expect(result.current.allAdresses).toHaveLength(count);
    expect(result.current.isLoading).toBe(false);
  });

const firstName = ({ result }: App) => result.current.userData && result.current.userData.firstName;

beforeEach(() => userTokenStore.removeToken());

test('a record that failed to load at start is loaded at the next login', async () => {
  await userTokenStore.saveToken(sandbox.state.sessions.start(adult.email));
  sandbox.fault('CL/search', { status: 503, times: 1 });
  const app = await openApp();
  await settled();
  expect(app.result.current).toMatchObject({ userLogin: adult.email, isLogged: false });
  await logIn(app, adult);
  await settled();
});

test.each(['authenticated/user', 'CL/search'])(
  'after a failure of %s the customer is recognised by the next attempt',
  async (route) => {
    await userTokenStore.saveToken(sandbox.state.sessions.start(adult.email));
    sandbox.fault(route, { status: 503, times: 1 });
    const app = await openApp();
    await settled();
    expect(app.result.current.isLogged).toBe(false);
    await advanceClock(3000);
    await settled();
    expect(firstName(app)).toBe('Maria');
  },
);

test('a restart restores the session without a password', async () => {
  const begin = jest.fn();
  sessionStart.onSessionStart(begin);
  const app = await openApp();
  await logIn(app, oddCharacters);
  await hasAddresses(app, 1);
  expect(app.result.current.userData).toMatchObject({ firstName: 'Ana', phone: '11900000000' });

  const cookie = `VtexIdclientAutCookie=${await userTokenStore.getToken()}`;
  for (const route of ['authenticated/user', 'CL/search', 'AD/search']) {
    expect(sandbox.requests(route).at(-1)!.headers.cookie).toBe(cookie);
  }

  expect(begin).toHaveBeenCalledWith({ userLogin: oddCharacters.email });

  await app.unmount();
  const again = await openApp();
  await hasAddresses(again, 1);
  expect(firstName(again)).toBe('Ana');
  expect(again.result.current.userLogin).toBe(oddCharacters.email);
  expect(sandbox.requests('POST /login')).toHaveLength(2);
});

test('no request is sent for a guest', async () => {
  await openApp();
  await act(() => checkLogin());
  expect(sandbox.requests()).toEqual([]);
});

describe('a logout', () => {
  const TICKETS = ['protocols', 'protocolsList', 'faleConoscoPrefill', 'notifications'];

  test('a manual one forgets the customer and turns biometric login off', async () => {
    for (const name of TICKETS) await keyValueStore.set(`@norvZuvido:${name}`, 'da Maria');
    const app = await openApp();
    await logIn(app, adult);
    const cleanUp = jest.fn();
    const unregister = onCustomerLeft(cleanUp);

    await act(() => handleLogout());
    unregister();
    expect(app.result.current).toMatchObject({ isLogged: false, userLogin: '', allAdresses: [] });
    expect(await userTokenStore.getToken()).toBeNull();
    for (const name of TICKETS) expect(await keyValueStore.get(`@norvZuvido:${name}`)).toBeNull();
    expect(await keyValueStore.get('manualLogout')).toBe('true');
    expect(await keyValueStore.get('isBiometricEnabled')).toBe('false');
    expect(cleanUp).toHaveBeenCalledTimes(1);
  });

  test('happens at start-up when the platform no longer knows the token', async () => {
    await userTokenStore.saveToken('of-last-year');
    await keyValueStore.set('isBiometricEnabled', 'true');
    await openApp();
    await waitFor(async () => expect(await userTokenStore.getToken()).toBeNull());
    expect(await keyValueStore.get('isBiometricEnabled')).toBe('true');
  });

  test('for an expired token leaves a newer login alone', async () => {
    const app = await openApp();
    await logIn(app, adult);
    await act(() => handleLogout(false, 'expired'));
    expect(firstName(app)).toBe('Maria');
    await act(async () => expect(await userTokenStore.getToken()).not.toBeNull());
  });

  test('is not caused by a failing platform', async () => {
    const app = await openApp();
    await logIn(app, adult);
    for (const how of [{ status: 500 }, { status: 200, body: '<html>' }]) {
      sandbox.fault('authenticated/user', how);
      await act(async () => expect(await checkLogin()).toBeUndefined());
    }
    await waitFor(() =>
      expect(app.result.current).toMatchObject({ isLogged: true, isLoading: false }),
    );
  });
});

test('late responses for one customer are not shown to the next', async () => {
  const app = await openApp();
  const held = [
    sandbox.hold('CL/search?email=maria'),
    sandbox.hold('authenticated/user', { times: 1 }),
  ];
  await act(async () => {
    const token = sandbox.state.sessions.start(adult.email);
    await userTokenStore.saveToken(token);
    setUserToken(token);
    setLogin(adult.email);
  });
  await Promise.all(held.map(({ arrived }) => arrived));
  await act(() => handleLogout());
  await logIn(app, noOrders);
  held.forEach(({ release }) => release());
  await settled();
  expect(firstName(app)).toBe('Carla');
  expect(app.result.current).toMatchObject({ userLogin: noOrders.email, allAdresses: [] });
});

test('a login without a logout drops the former customer’s data at once', async () => {
  const app = await openApp();
  await logIn(app, adult);
  await hasAddresses(app, 2);
  sandbox.fault('CL/search', { status: 500 });
  await act(async () => setLogin(noOrders.email));
  expect(app.result.current).toMatchObject({ isLogged: false, allAdresses: [] });
  await hasAddresses(app, 0);
});

test('retrying an address whose response was lost does not create it twice', async () => {
  const app = await openApp();
  await logIn(app, noOrders);
  await hasAddresses(app, 0);
  const first = { postalCode: '01310100', street: 'Rua Nova', number: '1', complement: '' };
  sandbox.fault('POST /proxy/api/dataentities/AD', { loseAnswer: true, times: 1 });
  await act(() => updateAddress(first));
  expect(app.result.current.allAdresses).toMatchObject([first]);

  const second = { ...first, number: '2' };
  sandbox.fault('POST /proxy/api/dataentities/AD', { loseAnswer: true, times: 1 });
  sandbox.fault('AD/search', { status: 500, times: 4 });
  await act(() => expect(updateAddress(second)).rejects.toThrow());
  await act(() => updateAddress(second));
  expect(
    sandbox.state.records.AD.filter(({ userId }) => userId === noOrders.record.id),
  ).toHaveLength(2);
});

test('a new address is listed first and an edited one keeps its position', async () => {
  const app = await openApp();
  await logIn(app, adult);
  await hasAddresses(app, 2);
  const numbers = () => app.result.current.allAdresses.map(({ number }) => number);
  expect(numbers()).toEqual(['1500', '270']);

  await act(() => updateAddress({ street: 'Rua Nova', number: '1' }));
  const [added] = app.result.current.allAdresses;
  await act(() => updateAddress({ ...added, number: '2' }));
  expect(numbers()).toEqual(['2', '1500', '270']);

  sandbox.fault('/documents', { status: 500, times: 1 });
  await expect(updateAddress({ ...added, number: '3' })).rejects.toThrow();
  expect(numbers()).toEqual(['2', '1500', '270']);

  sandbox.fault('DELETE', { loseAnswer: true, times: 1 });
  await act(() => deleteAddress(added!.id!));
  expect(numbers()).toEqual(['1500', '270']);
});
