import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Share } from 'react-native';
import { advanceTime } from '../../../../test/clock';
import { HeaderShareIcon } from './HeaderShareIcon';
import { StackSearchHeader } from './StackSearchHeader';
import { customers } from '@/../sandbox/customers/data/customers';
import { calls } from '@/analytics/vendors/calls';
import { LoginProvider } from '@/contexts/Login/LoginProvider';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { useLoginSession } from '@/contexts/Login/loginSession';
import { ShareOptionProvider, useShareOption } from '@/contexts/ShareOption/ShareOptionProvider';
import { dialogs } from '@/platform/dialog';
import { navigate, navigationRef } from '@/navigation/navigationRef';
import type { OrderFormItem } from '@/services/checkout/orderForm';
import { userTokenStore } from '@/services/session/userTokenStore';

const Tab = createBottomTabNavigator();
const Stack = createStackNavigator();
const Nothing = () => null;

const Home = () => (
  <Stack.Navigator screenOptions={{ header: () => <StackSearchHeader />, animation: 'none' }}>
    <Stack.Screen name="initial" component={Nothing} />
    <Stack.Screen name="familyContent" component={Nothing} />
  </Stack.Navigator>
);

const openShop = () =>
  render(
    <LoginProvider>
      <NavigationContainer ref={navigationRef}>
        <Tab.Navigator screenOptions={{ headerShown: false }}>
          <Tab.Screen name="home" component={Home} />
          <Tab.Screen name="wishes" component={Nothing} />
          <Tab.Screen name="Carrinho" component={Nothing} />
        </Tab.Navigator>
      </NavigationContainer>
    </LoginProvider>,
  );

/** Runs an action and flushes the updates that follow from it. */
const after = (doing: () => unknown) =>
  act(async () => {
    await doing();
    await advanceTime(20);
  });

const press = (name: string | RegExp) =>
  after(() => fireEvent.press(screen.getByRole('button', { name })));
const currentScreen = () => navigationRef.getCurrentRoute()?.name;

test('the cart button shows the number of units and opens the cart', async () => {
  await openShop();
  expect(screen.getByRole('button', { name: 'Carrinho' })).toBeTruthy();
  const items = [{ quantity: 119 }, { quantity: 1 }] as OrderFormItem[];
  await after(() => useCartProducts.setState({ cartItems: { items } }));
  await press('Carrinho, 120 itens');
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'Carrinho',
    params: { screen: 'carrinho' },
  });
});

test('a corporate customer gets a notice instead of the cart', async () => {
  await userTokenStore.saveToken(sandbox.state.sessions.start(customers.company.email));
  await openShop();
  await waitFor(() => expect(useLoginSession.getState().userData).toBeTruthy());
  await press('Carrinho');
  expect(screen.getByText('Aviso importante:')).toBeTruthy();
  expect(currentScreen()).toBe('initial');
  await press('Entendi');
  expect(screen.queryByText('Aviso importante:')).toBeNull();
  await userTokenStore.removeToken();
});

test('the back button follows the route’s `back` parameter, else goes back one screen', async () => {
  await openShop();
  const page = { type: 'content_page', id: 'rules' };
  await after(() => navigate('home', { screen: 'familyContent', params: page }));
  await press('Voltar');
  expect(currentScreen()).toBe('initial');

  const params = { ...page, back: 'wishes' as const };
  await after(() => navigate('home', { screen: 'familyContent', params }));
  await press('Voltar');
  expect(currentScreen()).toBe('wishes');
});

test('the current product is shared by its link; a failure shows a dialog and logs no event', async () => {
  const sheet = jest.spyOn(Share, 'share').mockResolvedValueOnce({} as never);
  function ProductPage() {
    const { setOptionShare } = useShareOption();
    useEffect(() => setOptionShare({ productId: '1001' }), [setOptionShare]);
    return <HeaderShareIcon />;
  }
  await render(<ProductPage />, { wrapper: ShareOptionProvider });
  await press('Compartilhar');
  expect(sheet).toHaveBeenCalledWith({
    message: `${sandbox.origin}/admin/super-app/share/product/1001`,
  });
  expect(calls('commerceEvents')).toHaveLength(1);

  sheet.mockRejectedValueOnce(new Error('Sem aplicativo'));
  await press('Compartilhar');
  expect(dialogs.current()?.title).toBe('Sem aplicativo');
  expect(calls('commerceEvents')).toHaveLength(1);
});
