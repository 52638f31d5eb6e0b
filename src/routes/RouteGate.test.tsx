import { CommonActions, NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { Stack as Navigator } from './navigators';
import { withRouteGate } from './RouteGate';
import { Stack } from './stack';
import { Text } from '@/components/Shared/Text';
import { setLogin, updateUserData } from '@/contexts/Login/loginSession';
import { navigationRef } from '@/navigation/navigationRef';
import type { ScreenName } from '@/navigation/params';
import { forgetCustomer } from '@/services/session/currentCustomer';

const NAMES: ScreenName[] = ['initial', 'TechSheet', 'user-edit-adresses', 'FinishedFlow'];
const routes = NAMES.map((name) => (
  <Navigator.Screen
    key={name}
    name={name}
    component={withRouteGate(name, () => (
      <Text>{name}</Text>
    ))}
  />
));

const openStack = (first: ScreenName = 'initial') =>
  render(
    <NavigationContainer ref={navigationRef} initialState={{ routes: [{ name: first }] }}>
      <Stack screenOptions={{ headerShown: false }}>{routes}</Stack>
    </NavigationContainer>,
  );
const openScreens = () => navigationRef.getRootState()!.routes.map(({ name }) => name);
const logIn = (email: string) =>
  act(async () => {
    setLogin(email);
    updateUserData({ email });
  });

test.each<ScreenName>(['initial', 'TechSheet'])(
  'a screen without its parameters is closed in a stack that starts at %s',
  async (first) => {
    await openStack(first);
    if (first === 'initial') await act(async () => navigationRef.navigate('TechSheet' as never));
    expect(openScreens()).toEqual(['initial']);
  },
);

test.each<[ScreenName, object]>([
  ['user-edit-adresses', { ad: { id: '1' } }],
  ['FinishedFlow', { protocol: '123' }],
])('%s needs a login and is closed when that customer leaves', async (name, params) => {
  await openStack();
  await act(async () => navigationRef.dispatch(CommonActions.navigate(name, params)));
  expect(screen.getByText('Você precisa acessar sua conta!')).toBeTruthy();
  expect(screen.queryByText(name)).toBeNull();

  await logIn('ana@exemplo.com.br');
  expect(screen.getByText(name)).toBeTruthy();

  const historyEntry = navigationRef.getRootState()!;

  await act(async () => forgetCustomer());
  await logIn('bruno@exemplo.com.br');
  expect(openScreens()).toEqual(['initial']);

  // The browser's Back and Forward restore a recorded state.
  await act(async () => navigationRef.resetRoot(historyEntry));
  expect(openScreens()).toEqual(['initial']);
});
