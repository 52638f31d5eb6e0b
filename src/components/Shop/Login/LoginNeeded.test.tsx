import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { render, screen } from '@testing-library/react-native';
import { customers } from '../../../../sandbox/customers/data/customers.ts';
import { LoginNeeded } from './LoginNeeded';
import { LoginProvider } from '@/contexts/Login/LoginProvider';
import { appAccount } from '@/services/session/appAccount';
import { userTokenStore } from '@/services/session/userTokenStore';

const Tabs = createBottomTabNavigator<any>();

test('the login link is hidden while a stored session is being restored or can’t be', async () => {
  await appAccount.handleAuth();
  await userTokenStore.saveToken(sandbox.state.sessions.start(customers.adult.email));
  sandbox.fault('authenticated/user', { status: 500 });
  const lookup = sandbox.hold('authenticated/user');
  await render(
    <LoginProvider>
      <NavigationContainer>
        <Tabs.Navigator>
          <Tabs.Screen name="wishes" component={LoginNeeded} />
        </Tabs.Navigator>
      </NavigationContainer>
    </LoginProvider>,
  );
  expect(await screen.findByLabelText('Carregando')).toBeVisible();
  expect(screen.queryByText('Faça login clicando aqui')).toBeNull();
  lookup.release();
  expect(await screen.findByText('Tentar novamente')).toBeVisible();
  expect(screen.queryByText('Faça login clicando aqui')).toBeNull();
});
