/*
 * Mounts the tab bar in a real tab navigator inside the login provider, so that badges follow the
 * session and taps change the navigation state. The first test moves from signed out to signed in
 * to logged out, setting the stores directly. The second reads the outcome of each tap from
 * `navigationRef`.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { CustomNavTab } from './CustomNavTab';
import { customers } from '@/../sandbox/customers/data/customers';
import { settled } from '@/../test/settled';
import { LoginProvider } from '@/contexts/Login/LoginProvider';
import { handleLogout } from '@/contexts/Login/handleLogout';
import { navigationRef } from '@/navigation/navigationRef';
import { userTokenStore } from '@/services/session/userTokenStore';
import { useChatSessionStore } from '@/stores/useChatSessionStore';
import { useNotificationsStore } from '@/stores/useNotificationsStore';

const Tab = createBottomTabNavigator();
/**
 * "Carrinho" is a route without an entry in TAB_ITEMS, so it can be open while no button stands
 * for it.
 */
const NAMES = ['home', 'wishes', 'chatStack', 'notificationsStack', 'menu', 'Carrinho'];

const Nothing = () => null;

const openTabs = () =>
  render(
    <LoginProvider>
      <NavigationContainer ref={navigationRef}>
        <Tab.Navigator tabBar={(props) => <CustomNavTab {...props} />}>
          {NAMES.map((name) => (
            <Tab.Screen key={name} name={name} component={Nothing} />
          ))}
        </Tab.Navigator>
      </NavigationContainer>
    </LoginProvider>,
  );

const badge = (tab: string) => screen.queryByTestId(`tab-badge-${tab}`);

test('the badges show a logged-in customer’s unread counts and disappear at logout', async () => {
  useChatSessionStore.setState({ unreadChatCount: 150 });
  const inbox = {
    unreadProductCount: 2,
    localProtocolNotifications: [{ protocolId: 1, description: 'Alterado para Aberto' } as never],
  };
  useNotificationsStore.setState(inbox);
  await openTabs();
  // Both stores already hold unread items, so it is the missing login that keeps the badges away.
  expect(badge('chatStack')).toBeNull();
  expect(badge('notificationsStack')).toBeNull();
  await screen.unmount();

  await userTokenStore.saveToken(sandbox.state.sessions.start(customers.adult.email));
  await openTabs();
  await screen.findByRole('button', { name: 'Atendimento, 150 não lidas' });
  expect(badge('chatStack')).toHaveTextContent('150');
  // The login has replaced the inbox with the back end's.
  await settled();
  await act(async () => useNotificationsStore.setState(inbox));
  // The 2 unread products and the 1 local protocol notification add up to 3.
  expect(badge('notificationsStack')).toHaveTextContent('3');

  await act(() => handleLogout());
  expect(badge('chatStack')).toBeNull();
  // The badges would vanish with the session alone, so the stores are checked too: counts left in
  // them would reappear at the next login.
  expect(useChatSessionStore.getState().unreadChatCount).toBe(0);
  expect(useNotificationsStore.getState()).toMatchObject({
    unreadProductCount: 0,
    localProtocolNotifications: [],
  });
});

test('a tap opens the tab’s first screen, but the selected "Favoritos" stays as it is', async () => {
  await openTabs();
  const params = () => navigationRef.getCurrentRoute()?.params;
  const tap = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

  await tap('Início');
  // The tabs have no navigator of their own, so the screen that the button asks for stays readable
  // in the tab's params.
  expect(params()).toMatchObject({ screen: 'initial' });
  await tap('Favoritos');
  expect(screen.getByRole('button', { selected: true })).toHaveTextContent('Favoritos');

  // Marks the current route. "Favoritos" has no first screen and is already selected, so the tap
  // must not navigate, and the mark has to survive it unchanged.
  await act(async () => navigationRef.setParams({ kept: true } as never));
  await tap('Favoritos');
  expect(params()).toEqual({ kept: true });

  await act(async () => navigationRef.navigate('Carrinho'));
  expect(screen.queryByRole('button', { selected: true })).toBeNull();
});
