/*
 * Checks the order of the calls that reach the session recorder, first for the start and the
 * user's login and logout, then for a screen inside a real stack navigator. The second test moves
 * between two screens, so the reports come from focus changes.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import {
  clearSmartlookUser,
  identifySmartlookUser,
  initSmartlook,
  useSmartlookTracking,
} from './sessionRecording';
import { calls, clearCalls } from './vendors/calls';
import { navigationRef } from '@/navigation/navigationRef';

beforeEach(clearCalls);

const recorded = () =>
  calls().map(([call, ...args]) => [call.replace('sessionRecorder.', ''), ...args]);

// The comparison covers the whole list: a property set after start, or a setUserName call although
// no name was given, would fail it.
test('sets the app properties before the start, and the user from login to logout', async () => {
  await initSmartlook();
  await identifySmartlookUser('CL-1', 'ana@exemplo.com.br');
  await clearSmartlookUser();
  expect(recorded()).toEqual([
    ['setProjectKey', ''],
    ['setRenderingMode', 'native'],
    ['setUserProperty', 'app_version', '2.30.0'],
    ['setUserProperty', 'platform', 'android'],
    ['setUserProperty', 'platform_version', expect.any(String)],
    ['start'],
    ['setUserIdentifier', 'CL-1'],
    ['setUserEmail', 'ana@exemplo.com.br'],
    ['setUserProperty', 'user_logged_in', 'true'],
    ['setUserIdentifier', ''],
    ['setUserProperty', 'user_logged_in', 'false'],
  ]);
});

test('reports enter and exit as the screen gains and loses focus', async () => {
  const Stack = createStackNavigator();
  const Cart = () => {
    // Differs from the route name "cart", which shows that the reported name comes from the hook's
    // argument.
    useSmartlookTracking('carrinho');
    return null;
  };
  const Other = () => null;
  await render(
    <NavigationContainer ref={navigationRef as never}>
      <Stack.Navigator>
        <Stack.Screen name="cart" component={Cart} />
        <Stack.Screen name="other" component={Other} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // The stack keeps the cart mounted under the new screen, so the exit comes from lost focus, not
  // from unmounting.
  await act(async () => navigationRef.navigate('other' as never));
  await act(async () => navigationRef.goBack());
  expect(recorded()).toEqual([
    ['trackNavigationEnter', 'carrinho'],
    ['trackNavigationExit', 'carrinho'],
    ['trackNavigationEnter', 'carrinho'],
  ]);
});
