/*
 * Plays the sequence of prompts after a login: corporate notice, biometric offer, then the call to
 * `onFinished`. The hook is rendered inside a real tab navigator, because the dialogs depend on
 * which screen is focused. Stored flags and the simulated sensor decide which prompts are due, so
 * they are set before the hook is rendered. The last table covers `navigateToBackTo` without
 * rendering anything.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { playBiometrics } from '../../../test/playBiometrics';
import { customers } from '../../../sandbox/customers/data/customers.ts';
import { navigateToBackTo } from './navigateToBackTo';
import { usePostLoginPrompt } from './usePostLoginPrompt';
import { calls } from '@/analytics/vendors/calls';
import { keyValueStore } from '@/platform/keyValueStore';
import { navigate, navigationRef } from '@/navigation/navigationRef';
import { appAccount } from '@/services/session/appAccount';
import { biometricCredentials } from '@/services/session/biometricCredentials';
import { biometricSettings } from '@/services/session/biometricSettings';

const setParams = jest.fn();
const onFinished = jest.fn();

const Tabs = createBottomTabNavigator<any>();

/**
 * The hook lives in `home`; `loginStack` is there only to take the focus away. A tab navigator
 * keeps the blurred screen mounted, so the hook's state survives the trip.
 */
const wrapper = ({ children }: { children: ReactNode }) => (
  <NavigationContainer ref={navigationRef}>
    <Tabs.Navigator>
      <Tabs.Screen name="home">{() => children}</Tabs.Screen>
      <Tabs.Screen name="loginStack">{() => null}</Tabs.Screen>
    </Tabs.Navigator>
  </NavigationContainer>
);

/** Renders the hook on a screen that a login has just opened. */
async function arrive(isCorporate = false) {
  // With `autoLogin` off the screen may not start a biometric login itself, so a login counted
  // after accepting comes from the offer.
  const options = { navigation: { setParams }, backTo: 'norvClub', onFinished, autoLogin: false };
  const { result } = await renderHook(
    () => usePostLoginPrompt({ ...options, justLoggedIn: true, isCorporate }),
    { wrapper },
  );
  // The parameters are cleared after the permission request but before the offer is raised, so
  // tests still have to wait for the dialog or for `onFinished`.
  await waitFor(() =>
    expect(setParams).toHaveBeenCalledWith({ justLoggedIn: false, backTo: undefined }),
  );
  return result;
}

beforeEach(async () => {
  jest.clearAllMocks();
  await appAccount.handleAuth();
  playBiometrics({ type: 'Biometrics' });
  // The notice flag and the biometric setting are stored, so they would carry over from the
  // previous test.
  await keyValueStore.remove('seenCorporateModal');
  await biometricSettings.turnOffByLogout();
});

test('with biometric login already on, it finishes without an offer', async () => {
  await biometricSettings.setEnabled(true);
  const prompt = await arrive();
  await waitFor(() => expect(onFinished).toHaveBeenCalledWith('norvClub'));
  expect(prompt.current.showBiometricModal).toBe(false);
  // `start` awaits `forgetManualLogout` before it finishes, so the mark is already gone here.
  expect(await biometricSettings.isLoggedOutByHand()).toBe(false);
});

test('a failing storage does not keep the customer from the destination', async () => {
  jest.spyOn(console, 'error').mockReturnValueOnce();
  // Set up after `beforeEach`, whose own `remove` would otherwise use up the single rejection.
  jest.spyOn(keyValueStore, 'remove').mockRejectedValueOnce(new Error('Disk full'));
  await biometricSettings.setEnabled(true);
  await arrive();
  await waitFor(() => expect(onFinished).toHaveBeenCalledWith('norvClub'));
});

test('accepting the offer enables biometric login, then finishes', async () => {
  playBiometrics({ type: 'Biometrics', answers: [true] });
  await biometricCredentials.save(customers.adult);
  const prompt = await arrive();
  await waitFor(() => expect(prompt.current.showBiometricModal).toBe(true));
  await act(() => prompt.current.handleEnableBiometric());
  expect(prompt.current.showBiometricModal).toBe(false);
  expect(await biometricSettings.isEnabled()).toBe(true);
  // Answering empties `login.current`, so a further call of `finish` would do nothing.
  expect(onFinished).toHaveBeenCalledTimes(1);
  await waitFor(() => expect(calls('user.login')).toHaveLength(1));
});

// The missing sensor makes the offer count as answered, but only once the notice no longer holds
// it back. That is why `onFinished` stays silent until the notice is closed.
test('a device without a sensor gets no offer, only the corporate notice', async () => {
  playBiometrics({});
  const prompt = await arrive(true);
  await waitFor(() => expect(prompt.current.showCorporateModal).toBe(true));
  expect(onFinished).not.toHaveBeenCalled();
  await act(() => prompt.current.handleCloseCorporate());
  expect(prompt.current.showBiometricModal).toBe(false);
  expect(onFinished).toHaveBeenCalledTimes(1);
});

test('a corporate customer gets the notice before the offer, and only once', async () => {
  const prompt = await arrive(true);
  await waitFor(() => expect(prompt.current.showCorporateModal).toBe(true));
  expect(prompt.current.showBiometricModal).toBe(false);
  await act(() => prompt.current.handleCloseCorporate());
  // The offer was already raised behind the notice, so closing the notice reveals it instead of
  // finishing.
  expect(onFinished).not.toHaveBeenCalled();
  expect(prompt.current.showBiometricModal).toBe(true);
  await act(() => prompt.current.handleNoBiometric());
  expect(onFinished).toHaveBeenCalledTimes(1);

  // A second login starts with fresh hook state; only the stored flag tells it that the notice was
  // seen.
  const next = await arrive(true);
  await waitFor(() => expect(next.current.showBiometricModal).toBe(true));
  expect(next.current.showCorporateModal).toBe(false);
});

test('its dialogs are hidden while another screen is focused', async () => {
  const prompt = await arrive(true);
  await waitFor(() => expect(prompt.current.showCorporateModal).toBe(true));
  // The notice links to the login page, where the offer would apply to the wrong account.
  await act(() => navigate('loginStack'));
  expect(prompt.current.showCorporateModal).toBe(false);
  // Closing the notice releases the raised offer, yet it has to stay hidden until `home` has the
  // focus again.
  await act(() => prompt.current.handleCloseCorporate());
  expect(prompt.current.showBiometricModal).toBe(false);
  await act(() => navigate('home'));
  expect(prompt.current.showBiometricModal).toBe(true);
});

// A missing destination and `home` navigate nowhere. A word listed in `TABS` becomes a tab with a
// nested screen, while `wishes` isn't listed and is passed on as the place itself.
test.each([
  [undefined, []],
  ['home', []],
  ['norvClub', [['norvclubStack', { screen: 'norvClub' }]]],
  ['user-adresses', [['user', { screen: 'user-adresses' }]]],
  ['wishes', [['wishes']]],
])('%s leads to %j', (backTo, expected) => {
  // Shadows the imported `navigate`, so no navigator is needed.
  const navigate = jest.fn();
  navigateToBackTo({ navigate }, backTo);
  expect(navigate.mock.calls).toEqual(expected);
});
