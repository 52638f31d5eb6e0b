import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { playBiometrics } from '../../../../test/playBiometrics';
import { settled } from '../../../../test/settled';
import { customers } from '../../../../sandbox/customers/data/customers.ts';
import { ModalLogin } from '.';
import { calls, clearCalls } from '@/analytics/vendors/calls';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { snackbars } from '@/platform/snackbar';
import { navigate, navigationRef } from '@/navigation/navigationRef';
import { postCreateCart } from '@/services/checkout/orderForm';
import { appAccount } from '@/services/session/appAccount';
import { automaticBiometricPrompt } from '@/services/session/automaticBiometricPrompt';
import { biometricCredentials } from '@/services/session/biometricCredentials';
import { biometricSettings } from '@/services/session/biometricSettings';
import { userTokenStore } from '@/services/session/userTokenStore';

const { adult: maria } = customers;

const Tabs = createBottomTabNavigator<any>();

function Cart({ navigation, route }: any) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Text onPress={() => setIsOpen(true)}>{`Carrinho ${JSON.stringify(route.params)}`}</Text>
      <ModalLogin isOpen={isOpen} setIsOpen={setIsOpen} navigation={navigation} />
    </>
  );
}

async function openSheet() {
  await render(
    <NavigationContainer ref={navigationRef}>
      <Tabs.Navigator initialRouteName="carrinho">
        <Tabs.Screen name="home">{() => null}</Tabs.Screen>
        <Tabs.Screen name="carrinho" component={Cart} initialParams={{ orderFormId: 'A1' }} />
      </Tabs.Navigator>
    </NavigationContainer>,
  );
  await fireEvent.press(screen.getByText(/^Carrinho/));
}

async function logIn() {
  await fireEvent.changeText(screen.getByLabelText('E-mail'), maria.email);
  await fireEvent.changeText(screen.getByLabelText('Senha'), maria.password);
  await fireEvent.press(screen.getByRole('button', { name: 'Fazer login' }));
}

const isClosed = () =>
  waitFor(() => expect(screen.queryByText('Insira suas credenciais para editar')).toBeNull());

beforeEach(async () => {
  clearCalls();
  automaticBiometricPrompt.resetAutomaticBiometricPromptSession();
  useCartProducts.setState({ cartId: undefined });
  await appAccount.handleAuth();
  await userTokenStore.removeToken();
  await biometricSettings.turnOffByLogout();
});

afterEach(snackbars.dismiss);

test('a login from the cart returns to the same cart and attaches the customer to it', async () => {
  const { orderFormId } = await postCreateCart();
  useCartProducts.setState({ cartId: orderFormId });
  await openSheet();
  await logIn();
  await isClosed();
  expect(screen.getByText('Carrinho {"orderFormId":"A1","justLoggedIn":true}')).toBeVisible();
  expect(sandbox.state.carts.find(orderFormId!)!.profile).toMatchObject({
    email: maria.email,
    firstName: 'Maria',
  });
  expect(calls('commerceEvents')).toContainEqual([
    'commerceEvents.log',
    'login_success',
    { method: 'modal' },
  ]);
  // Only a login on the login page re-enables automatic biometric login.
  expect(await biometricSettings.isLoggedOutByHand()).toBe(true);
});

test('a login that finishes after the customer left the screen does not navigate back', async () => {
  const login = sandbox.hold('authentication/start');
  await openSheet();
  await logIn();
  await fireEvent.press(screen.getByRole('button', { name: 'Fechar' }));
  await act(() => navigate('home'));
  login.release();
  await waitFor(() => expect(calls('commerceEvents')).toHaveLength(1));
  await settled();
  expect(navigationRef.getCurrentRoute()?.name).toBe('home');
});

test('an account without a customer record gets no session', async () => {
  sandbox.state.records.CL = [];
  await openSheet();
  await logIn();
  expect(await screen.findByText('Usuário e/ou senha inválidos!')).toBeVisible();
  expect(await userTokenStore.getToken()).toBeNull();
  expect(await biometricCredentials.read()).toMatchObject({ email: maria.email });
});

test('a login with a status other than "Success" keeps the sheet open, without a message', async () => {
  const authCookie = { Value: sandbox.state.sessions.start(maria.email) };
  const body = { authStatus: 'ExpiredPassword', authCookie };
  sandbox.fault('classic/validate', { status: 200, body });
  await openSheet();
  await logIn();
  await waitFor(() => expect(calls('commerceEvents')).toHaveLength(1));
  expect(await screen.findByText('Fazer login')).toBeVisible();
  expect(snackbars.current()).toBeNull();
});

test('each opening tries biometric login once', async () => {
  await biometricSettings.setEnabled(true);
  await biometricCredentials.save(maria);
  const { prompts } = playBiometrics({ type: 'Biometrics', answers: [true] });
  await openSheet();
  await isClosed();
  expect(screen.getByText(/"justLoggedIn":true/)).toBeVisible();
  expect(prompts).toHaveLength(1);
});
