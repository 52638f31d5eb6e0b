import type { ComponentType } from 'react';
import { lazyStack } from './lazyStack';
import { Tab } from './navigators';
import { MainStack } from './stacks/MainStack';
import type { TabParams } from '@/navigation/params';
import { CustomNavTab } from '@/components/Shop/TabBar/CustomNavTab';

/** Every tab except the home, which is part of the first load. */
export const lazyTabs = {
  wishes: lazyStack('wishList', async () => (await import('./stacks/WishStack')).WishStack),
  chatStack: lazyStack('ChatDetail', async () => (await import('./stacks/ChatStack')).ChatStack),
  notificationsStack: lazyStack(
    'Notifications',
    async () => (await import('./stacks/NotificationsStack')).NotificationsStack,
  ),
  menu: lazyStack('menu', async () => (await import('./stacks/MenuStack')).MenuStack),
  categories: lazyStack(
    'CategoriesList',
    async () => (await import('./stacks/CategoriesStack')).CategoriesStack,
  ),
  Carrinho: lazyStack(
    'carrinho',
    async () => (await import('./stacks/ShoppingCartStack')).ShoppingCartStack,
  ),
  user: lazyStack('personalData', async () => (await import('./stacks/UserStack')).UserStack),
  myRequests: lazyStack(
    'myRequestsList',
    async () => (await import('./stacks/MyRequestsStack')).MyRequestsStack,
  ),
  resumeStack: lazyStack(
    'OrderResume',
    async () => (await import('./stacks/ResumeOrderStack')).ResumeOrderStack,
  ),
  searchList: lazyStack(
    'search',
    async () => (await import('./stacks/SearchListStack')).SearchListStack,
  ),
  messagesStack: lazyStack(
    'Messages',
    async () => (await import('./stacks/MessagesStack')).MessagesStack,
  ),
  norvclubStack: lazyStack(
    'norvClub',
    async () => (await import('./stacks/NorvClubStack')).NorvClubStack,
  ),
  formStack: lazyStack('formPage', async () => (await import('./stacks/FormStack')).FormStack),
  testComponentStack: lazyStack(
    'render-test-component',
    async () => (await import('./stacks/TestComponentStack')).TestComponentStack,
  ),
};

/** The tabs in their order. The bar shows five of them, the others are opened by navigation. */
const tabs: { [Name in keyof TabParams]: ComponentType } = { home: MainStack, ...lazyTabs };

export const isTabName = (name: string) => Object.keys(tabs).includes(name);

export function Tabs() {
  return (
    <Tab.Navigator
      tabBar={(props) => <CustomNavTab {...props} />}
      screenOptions={{ headerShown: false, lazy: true, tabBarHideOnKeyboard: true }}
    >
      {Object.entries(tabs).map(([name, component]) => (
        <Tab.Screen key={name} name={name as keyof TabParams} component={component} />
      ))}
    </Tab.Navigator>
  );
}
