import { format } from 'node:util';
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, renderHook } from '@testing-library/react-native';
import { playBiometrics } from '../../../test/playBiometrics';
import { customers } from '../../../sandbox/customers/data/customers.ts';
import { BiometricSessionProvider } from './BiometricSessionProvider';
import { updateAddress } from './addresses';
import { LoginProvider } from './LoginProvider';
import { useBiometric } from './useBiometric';
import { handleLogin } from '@/services/identity/handleLogin';
import { portalTokens } from '@/services/session/portalTokens';
import { calls } from '@/analytics/vendors/calls';
import { appTokenStore } from '@/services/session/appTokenStore';
import { biometricCredentials } from '@/services/session/biometricCredentials';
import { biometricSettings } from '@/services/session/biometricSettings';
import { userTokenStore } from '@/services/session/userTokenStore';

const { oddCharacters: ana } = customers;

const providers = ({ children }: { children: React.ReactNode }) => (
  <LoginProvider>
    <BiometricSessionProvider>{children}</BiometricSessionProvider>
  </LoginProvider>
);

// The back ends echo the request in their error responses, as some real ones do.
test.each([
  ['/', 401],
  ['/', 500],
  ['/proxy/api', 500],
])('with every call to "%s" failing (%i), no secret is written anywhere', async (route, status) => {
  const said: string[] = [];
  for (const level of ['log', 'warn', 'error', 'info'] as const) {
    jest.spyOn(console, level).mockImplementation((...args) => void said.push(format(...args)));
  }
  playBiometrics({ type: 'Biometrics', answers: [true, true, true] });
  await biometricCredentials.save(ana);
  await biometricSettings.setEnabled(true);
  const token = sandbox.state.sessions.start(ana.email);
  const appToken = await appTokenStore.getAuthToken();
  await userTokenStore.saveToken(token);
  const cookie = `VtexIdclientAutCookie=${token}`;
  sandbox.fault(route, { status, body: { password: ana.password, cookie, token: appToken } });

  const { result } = await renderHook(() => useBiometric(), {
    wrapper: providers,
  });
  await act(async () => {
    const { enableBiometric } = result.current;
    await handleLogin(ana.email, ana.password);
    await updateAddress({ street: 'Rua Nova' }).catch(() => undefined);
    await enableBiometric();
    await portalTokens.refreshTokenPontiva();
    await sandbox.settled();
  });

  const logs = sandbox.requests('superapp-logs').map(({ body }) => body);
  const kept = await AsyncStorage.multiGet(await AsyncStorage.getAllKeys());
  const written = { logs, said, reports: calls(), kept };
  expect(logs.length).toBeGreaterThan(0);
  expect(calls('crashReporter').length).toBeGreaterThan(0);
  for (const [where, texts] of Object.entries(written)) {
    const text = JSON.stringify(texts);
    for (const secret of [ana.password, encodeURIComponent(ana.password), token, appToken!]) {
      expect([where, text.includes(secret)]).toEqual([where, false]);
    }
  }
});
