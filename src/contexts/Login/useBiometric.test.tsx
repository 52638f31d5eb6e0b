import { act, renderHook, waitFor } from '@testing-library/react-native';
import { settled } from '../../../test/settled';
import { playBiometrics } from '../../../test/playBiometrics';
import { customers } from '../../../sandbox/customers/data/customers.ts';
import { useWholeLogin } from '../../../test/useWholeLogin';
import { LoginProvider } from './LoginProvider';
import { useBiometric } from './useBiometric';
import { calls, clearCalls } from '@/analytics/vendors/calls';
import { secureStore } from '@/platform/secureStore';
import { automaticBiometricPrompt } from '@/services/session/automaticBiometricPrompt';
import { biometricCredentials } from '@/services/session/biometricCredentials';
import { biometricSettings } from '@/services/session/biometricSettings';
import { userTokenStore } from '@/services/session/userTokenStore';

const { adult: maria, noOrders: carla } = customers;

/** Two screens mounted at once, as in the tabs. */
const openScreens = (options?: { autoLogin: boolean }) =>
  renderHook(
    () => ({ first: useBiometric(options), second: useBiometric(options), login: useWholeLogin() }),
    { wrapper: LoginProvider },
  );

async function openScreensWithSensor(options?: { autoLogin: boolean }) {
  const { result } = await openScreens(options);
  await waitFor(() => expect(result.current.first.availableBiometry).toBeTruthy());
  return result;
}

beforeEach(async () => {
  jest.spyOn(console, 'error').mockReturnValue();
  clearCalls();
  automaticBiometricPrompt.resetAutomaticBiometricPromptSession();
  await userTokenStore.removeToken();
  await biometricSettings.setEnabled(true);
  await biometricSettings.forgetManualLogout();
  await biometricSettings.setPreferredSensor('');
  await biometricCredentials.save(maria);
});

describe('the automatic login', () => {
  test('prompts and syncs the marketing profile once for two screens', async () => {
    const { prompts } = playBiometrics({ type: 'Biometrics', answers: [true] });
    const { result } = await openScreens();
    await waitFor(() => expect(result.current.login.isLogged).toBe(true));
    expect(prompts).toEqual(['Use sua digital para login']);
    await waitFor(() => expect(calls('user.login')).toHaveLength(1));
  });

  test('is not repeated by the next screen after a refusal', async () => {
    const { prompts } = playBiometrics({ type: 'Biometrics', answers: [false, true] });
    await openScreens();
    await waitFor(() => expect(prompts).toHaveLength(1));
    await openScreens();
    await settled();
    expect(prompts).toHaveLength(1);
  });

  test.each([
    ['after a logout by hand', biometricSettings.turnOffByLogout],
    ['while switched off', () => biometricSettings.setEnabled(false)],
  ])('is skipped %s', async (_when, prepare) => {
    await prepare();
    const { prompts } = playBiometrics({ type: 'Biometrics', answers: [true] });
    await openScreens();
    await settled();
    expect(prompts).toEqual([]);
  });

  test('does not prompt for a live session and takes the e-mail from the platform', async () => {
    const { prompts } = playBiometrics({ type: 'Biometrics', answers: [true] });
    const result = await openScreensWithSensor({ autoLogin: false });
    await userTokenStore.saveToken(sandbox.state.sessions.start(carla.email));
    await act(async () => expect(await result.current.first.autoLoginBiometric()).toBe(true));
    expect(prompts).toEqual([]);
    expect(result.current.login.userLogin).toBe(carla.email);
  });
});

describe('enabling biometric login', () => {
  beforeEach(() => biometricSettings.turnOffByLogout());

  test('performs a login', async () => {
    const { prompts } = playBiometrics({ type: 'FaceID', answers: [true] });
    const result = await openScreensWithSensor();
    await act(async () => expect(await result.current.first.enableBiometric()).toBe(true));
    expect(prompts).toEqual(['Use seu FaceID para fazer login']);
    expect(result.current.first.biometricEnabled).toBe(true);
    expect(result.current.login.userLogin).toBe(maria.email);
    expect(await biometricSettings.isEnabled()).toBe(true);
    expect(await biometricSettings.isLoggedOutByHand()).toBe(false);
  });

  test('never opens the account of a former customer whose credentials were kept', async () => {
    await userTokenStore.saveToken(sandbox.state.sessions.start(carla.email), carla.email);
    playBiometrics({ type: 'Biometrics', answers: [true] });
    const result = await openScreensWithSensor();
    await waitFor(() => expect(result.current.login.userLogin).toBe(carla.email));
    await act(async () => expect(await result.current.first.enableBiometric()).toBe(false));
    expect(result.current.login.userLogin).toBe(carla.email);
    expect(await biometricSettings.isEnabled()).toBe(false);
  });

  test.each([
    ['a changed password', () => void sandbox.state.passwords.set(maria.email, 'outra')],
    ['no stored password', () => secureStore.remove('@myApp:biometricPass')],
  ])('fails with %s, and nothing is stored', async (_why, prepare) => {
    await prepare();
    playBiometrics({ type: 'Biometrics', answers: [true] });
    const result = await openScreensWithSensor();
    await act(async () => expect(await result.current.first.enableBiometric()).toBe(false));
    expect(await biometricSettings.isEnabled()).toBe(false);
    expect(await userTokenStore.getToken()).toBeNull();
  });
});

test('a confirmation needs a sensor', async () => {
  const { prompts } = playBiometrics({});
  const { result } = await openScreens();
  await act(async () => expect(await result.current.first.authenticateBiometric()).toBe(false));
  expect(prompts).toEqual([]);
});
