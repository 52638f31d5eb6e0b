import { NavigationContainer, StackActions } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { Stack as BaseStack, Tab } from './navigators';
import { Stack } from './stack';
import { CustomerService } from '@/components/Pages/Tickets/CustomerService/CustomerService';
import { navigate, navigationRef } from '@/navigation/navigationRef';
import { openCustomerServiceFromChat } from '@/contexts/CustomerSupport/chatSupportNavigation';

const Empty = () => null;
const options = { headerShown: false };

const HomeStack = () => (
  <Stack screenOptions={options}>
    <BaseStack.Screen name="initial" component={Empty} />
    <BaseStack.Screen name="CustomerService" component={CustomerService as never} />
  </Stack>
);

const Tabs = () => (
  <Tab.Navigator screenOptions={options} tabBar={Empty}>
    <Tab.Screen name="home" component={HomeStack} />
    <Tab.Screen name="chatStack" component={Empty} />
  </Tab.Navigator>
);

const openFromHome = () => navigate('home', { screen: 'CustomerService' });

test.each([
  ['the chat', { type: 'GO_BACK' }, 'chatStack', openCustomerServiceFromChat],
  ['the chat', StackActions.pop(), 'chatStack', openCustomerServiceFromChat],
  ['the chat', StackActions.popToTop(), 'initial', openCustomerServiceFromChat],
  ['the home', { type: 'GO_BACK' }, 'initial', openFromHome],
])('a support screen opened from %s is left by %j for %s', async (_from, action, shown, open) => {
  await render(
    <NavigationContainer ref={navigationRef} navigationInChildEnabled>
      <Stack screenOptions={options}>
        <BaseStack.Screen name={'homepage' as never} component={Tabs} />
      </Stack>
    </NavigationContainer>,
  );
  await act(async () => open());
  expect(navigationRef.getCurrentRoute()?.name).toBe('CustomerService');

  await act(async () => navigationRef.dispatch(action));
  expect(navigationRef.getCurrentRoute()?.name).toBe(shown);
  await act(async () => navigate('home'));
  expect(navigationRef.getCurrentRoute()?.name).toBe('initial');
});
