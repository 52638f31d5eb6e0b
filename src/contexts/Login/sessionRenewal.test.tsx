import { act, renderHook, waitFor } from '@testing-library/react-native';
import * as SecureStore from 'expo-secure-store';
import { advanceClock } from '../../../test/advanceClock';
import { playBiometrics } from '../../../test/playBiometrics';
import { customers } from '../../../sandbox/customers/data/customers.ts';
import { settled } from '../../../test/settled';
import { useWholeLogin } from '../../../test/useWholeLogin';
import { BiometricSessionProvider } from './BiometricSessionProvider';
import { checkLogin } from './checkLogin';
import { handleLogout } from './handleLogout';
import { LoginProvider } from './LoginProvider';
import { setLogin } from './loginSession';
import { openSession } from './passwordLogin';
import { biometrics } from '@/platform/biometrics';
import { dialogs } from '@/platform/dialog';
import { navigationRef } from '@/navigation/navigationRef';
import { apiClient } from '@/services/http/apiClient';
import { automaticBiometricPrompt } from '@/services/session/automaticBiometricPrompt';
import { biometricCredentials } from '@/services/session/biometricCredentials';
import { biometricSettings } from '@/services/session/biometricSettings';
import { sessionExpiryBus } from '@/services/session/sessionExpiryBus';
import { userTokenStore } from '@/services/session/userTokenStore';

const { oddCharacters: ana } = customers;
const MESSAGE = 'Sua sessão expirou. Use sua digital para continuar';

const providers = ({ children }: { children: React.ReactNode }) => (
  <LoginProvider>
    <BiometricSessionProvider>{children}</BiometricSessionProvider>
  </LoginProvider>
);

/** Logs Ana in with biometric login enabled, then expires her session. */
async function openAppWithExpiredSession() {
  await userTokenStore.saveToken(sandbox.state.sessions.start(ana.email));
  const app = await renderHook(useWholeLogin, { wrapper: providers });
  await waitFor(() => expect(app.result.current.allAdresses).toHaveLength(1));
  await settled();
  const expired = (await userTokenStore.getToken())!;
  sandbox.state.sessions.expire();
  return { app, expired };
}

/** Five concurrent numbered requests. The odd ones spell the header "Cookie". */
const fiveCalls = (token: string) =>
  [0, 1, 2, 3, 4].map((number) => {
    const url = `/api/dataentities/CL/search?email=ana%2Bloja%40exemplo.com.br&_fields=email,n${number}`;
    const cookie = `checkout=${number}; VtexIdclientAutCookie_duvozuredare=${token}`;
    return apiClient.get(url, { headers: { [number % 2 ? 'Cookie' : 'cookie']: cookie } });
  });

const lockedStore = () => Promise.reject(new Error('locked'));

const loginScreen = jest.fn();

afterEach(async () => {
  // Lets the marketing sync that follows a renewal finish.
  await settled();
  jest.restoreAllMocks();
});

beforeEach(async () => {
  jest.spyOn(console, 'error').mockReturnValue();
  loginScreen.mockClear();
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  jest.spyOn(navigationRef, 'navigate').mockImplementation(loginScreen);
  automaticBiometricPrompt.resetAutomaticBiometricPromptSession();
  await biometricSettings.setEnabled(true);
  await biometricSettings.setPreferredSensor('Biometrics');
  await biometricCredentials.save(ana);
});

test('one confirmed prompt resends five requests with the new token', async () => {
  const { prompts } = playBiometrics({ type: 'Biometrics', answers: [true] });
  const { app, expired } = await openAppWithExpiredSession();
  const answers = await act(() => Promise.all(fiveCalls(expired)));
  expect(prompts).toEqual([MESSAGE]);
  expect(answers.map(({ data, config }) => [data[0].email, config.url!.at(-1)])).toEqual(
    [0, 1, 2, 3, 4].map((number) => [ana.email, String(number)]),
  );

  const renewed = await userTokenStore.getToken();
  expect(renewed).not.toBe(expired);
  expect(app.result.current.userToken).toBe(renewed);
  const sent = sandbox
    .requests('email,n')
    .map(({ route, headers }) => [route.at(-1), headers.cookie]);
  const all = (token: string | null) =>
    [0, 1, 2, 3, 4].map((n) => [
      String(n),
      `checkout=${n}; VtexIdclientAutCookie_duvozuredare=${token}`,
    ]);
  expect(sent.slice(5).sort()).toEqual(all(renewed));
  expect(sent.slice(0, 5).sort()).toEqual(all(expired));

  const steps = sandbox.requests().map(({ route }) => route.match(/user-can-login|start|validate/));
  expect(steps.flatMap((step) => step ?? [])).toEqual(['user-can-login', 'start', 'validate']);
  expect(loginScreen).not.toHaveBeenCalled();
});

test('a 401 that arrives after the renewal is resent without a second prompt', async () => {
  const { prompts } = playBiometrics({ type: 'Biometrics', answers: [true, true] });
  const { expired } = await openAppWithExpiredSession();
  const slow = sandbox.hold('email,n4', { times: 1 });
  const calls = fiveCalls(expired);
  await act(() => Promise.all(calls.slice(0, 4)));
  slow.release();
  await act(() => Promise.all(calls));
  expect(prompts).toEqual([MESSAGE]);
});

test.each([
  ['nobody', undefined],
  ['the next customer', customers.adult],
])('a renewal that ends after a logout leaves %s logged in', async (_who, next) => {
  playBiometrics({ type: 'Biometrics', answers: [true] });
  const { app, expired } = await openAppWithExpiredSession();
  const login = sandbox.hold('classic/validate', { times: 1 });
  await act(async () => {
    const calls = Promise.allSettled(fiveCalls(expired));
    await login.arrived;
    await handleLogout();
    if (next) await openSession(next).then(() => setLogin(next.email));
    login.release();
    await calls;
  });
  await settled();
  expect(app.result.current.userLogin).toBe(next?.email ?? '');
  expect(loginScreen).not.toHaveBeenCalled();
});

test('a renewal that fails keeps a password login of the same customer', async () => {
  playBiometrics({ type: 'Biometrics', answers: [true] });
  const { app, expired } = await openAppWithExpiredSession();
  sandbox.fault('classic/validate', { status: 500, times: 1 });
  const login = sandbox.hold('classic/validate', { times: 1 });
  const answers = await act(async () => {
    const calls = Promise.all(fiveCalls(expired));
    await login.arrived;
    await openSession(ana);
    login.release();
    return calls;
  });
  expect(answers).toHaveLength(5);
  expect(app.result.current).toMatchObject({ isLogged: true, userLogin: ana.email });
  expect(await userTokenStore.getToken()).toBe(app.result.current.userToken);
  expect(loginScreen).not.toHaveBeenCalled();
});

type Refusal = [why: string, prepare: () => unknown, prompts: string[]];

test.each<Refusal>([
  ['the customer cancels', () => playBiometrics({ type: 'Biometrics' }), [MESSAGE]],
  ['biometric login is off', () => biometricSettings.setEnabled(false), []],
  ['the phone has no sensor', () => playBiometrics({}), []],
  ['the password has changed', () => sandbox.state.passwords.set(ana.email, 'outra'), [MESSAGE]],
  [
    'the platform says "Success" without a cookie',
    () => sandbox.fault('validate', { status: 200, body: { authStatus: 'Success' } }),
    [MESSAGE],
  ],
  ['the platform is out of order', () => sandbox.fault('/login', { status: 500 }), [MESSAGE]],
  [
    'the phone’s store fails during the logout',
    () => {
      jest.spyOn(SecureStore, 'deleteItemAsync').mockImplementation(lockedStore);
      return playBiometrics({ type: 'Biometrics' });
    },
    [MESSAGE],
  ],
])(
  '%s: every request fails with its own error and the login screen opens',
  async (_why, prepare, asked) => {
    const { app, expired } = await openAppWithExpiredSession();
    let { prompts } = playBiometrics({ type: 'Biometrics', answers: [true] });
    prompts = ((await prepare()) as { prompts?: string[] } | undefined)?.prompts ?? prompts;

    const failures = await act(() => Promise.allSettled(fiveCalls(expired)));
    const reasons = failures.map((each) => (each as PromiseRejectedResult).reason);
    expect(reasons.map(({ response, config }) => [response?.status, config.url.at(-1)])).toEqual(
      [0, 1, 2, 3, 4].map((number) => [401, String(number)]),
    );
    expect(prompts).toEqual(asked);
    expect(loginScreen.mock.calls).toEqual([['loginStack', { screen: 'login' }]]);
    expect(app.result.current).toMatchObject({ isLogged: false, userToken: '', userLogin: '' });
    expect(sessionExpiryBus.isHandlingSessionExpired()).toBe(false);
  },
);

test('a sensor that does not respond keeps no request waiting', async () => {
  playBiometrics({ type: 'Biometrics' });
  jest.spyOn(biometrics, 'sensor').mockReturnValue(new Promise(() => {}));
  const { expired } = await openAppWithExpiredSession();
  const outcomes = Promise.allSettled(fiveCalls(expired));
  await settled();
  await advanceClock(3000);
  await act(() => outcomes);
  expect(loginScreen.mock.calls).toEqual([['loginStack', { screen: 'login' }]]);
});

test('a blocked account shows a dialog', async () => {
  playBiometrics({ type: 'Biometrics', answers: [true] });
  const { expired } = await openAppWithExpiredSession();
  sandbox.fault('user-can-login', { status: 429 });
  await act(() => Promise.allSettled(fiveCalls(expired)));
  expect(dialogs.current()).toMatchObject({
    title: 'Atenção',
    text: 'Sua conta foi bloqueada por excesso de tentativas. Tente novamente em 1 hora.',
  });
  dialogs.dismiss();
});

test('a session that expires while the provider is unmounted is renewed when it mounts', async () => {
  const { prompts } = playBiometrics({ type: 'Biometrics', answers: [true] });
  const { app, expired } = await openAppWithExpiredSession();
  await app.unmount();
  const calls = Promise.all(fiveCalls(expired));
  await waitFor(() => expect(sessionExpiryBus.isHandlingSessionExpired()).toBe(true));
  await renderHook(useWholeLogin, { wrapper: providers });
  await act(() => calls);
  expect(prompts).toEqual([MESSAGE]);
});

test('a request with skipSessionRenewal fails at once', async () => {
  const { prompts } = playBiometrics({ type: 'Biometrics', answers: [true] });
  const { expired } = await openAppWithExpiredSession();
  const headers = { cookie: `VtexIdclientAutCookie=${expired}` };
  const call = apiClient.get('/api/dataentities/CL/search', { headers, skipSessionRenewal: true });
  await expect(call).rejects.toMatchObject({ response: { status: 401 } });
  expect(prompts).toEqual([]);
});

describe('the session check finds the expiry before any 401 does', () => {
  test('with biometric login: the session is renewed', async () => {
    const { prompts } = playBiometrics({ type: 'Biometrics', answers: [true] });
    await openAppWithExpiredSession();
    expect(await act(checkLogin)).toBe(ana.email);
    expect(prompts).toEqual([MESSAGE]);
  });

  test('without it: the login screen opens', async () => {
    await biometricSettings.setEnabled(false);
    await openAppWithExpiredSession();
    expect(await act(checkLogin)).toBeUndefined();
    expect(loginScreen.mock.calls).toEqual([['loginStack', { screen: 'login' }]]);
  });
});

test("another customer's password login turns the former one's biometric login off", async () => {
  const { prompts } = playBiometrics({ type: 'Biometrics', answers: [true] });
  await biometricCredentials.save({ ...ana, email: ` ${ana.email.toUpperCase()}` });
  expect(await biometricSettings.isEnabled()).toBe(true);
  await biometricCredentials.save(customers.adult);
  expect(await biometricSettings.isEnabled()).toBe(false);

  // Also when only the credentials are the other customer's.
  await biometricSettings.setEnabled(true);
  const { expired } = await openAppWithExpiredSession();
  const outcomes = await act(() => Promise.allSettled(fiveCalls(expired)));
  expect(outcomes.map(({ status }) => status)).toEqual(Array(5).fill('rejected'));
  expect(sandbox.requests('email,n')).toHaveLength(5);
  expect(prompts).toEqual([]);
});
