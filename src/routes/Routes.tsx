import {
  CommonActions,
  NavigationContainer,
  type NavigationAction,
  type NavigationState,
} from '@react-navigation/native';
import { type ComponentType, useEffect } from 'react';
import { AboveBottomInset } from './AboveBottomInset';
import { lazyStack } from './lazyStack';
import { linking } from './linking';
import { Drawer, drawerContent } from './navigators';
import { isTabName, Tabs } from './Tabs';
import { navigationRef } from '@/navigation/navigationRef';
import type { RootParams } from '@/navigation/params';
import { ErrorBoundary } from '@/components/Shared/ErrorBoundary';
import { DrawerMenuProvider } from '@/contexts/DrawerMenu/DrawerMenuProvider';
import { useShareOption } from '@/contexts/ShareOption/ShareOptionProvider';

/** The root routes: the tabs and the full-screen stacks. */
const routes: { [Name in keyof RootParams]: ComponentType } = {
  homepage: Tabs,
  checkout: lazyStack(
    'CheckoutUserDataResume',
    async () => (await import('./stacks/CheckoutStack')).CheckoutStack,
  ),
  loginStack: lazyStack('login', async () => (await import('./stacks/LoginStack')).LoginStack),
  exchangeStack: lazyStack(
    'smartExchangeInstructions',
    async () => (await import('./stacks/ExchangeStack')).ExchangeStack,
  ),
};

/**
 * When a browser opens the app on a full-screen stack, the tabs are not mounted and nothing would
 * handle `navigate('user', …)`. Such an action is addressed to "homepage" instead.
 */
function throughTabs<Action extends NavigationAction>(state: NavigationState, action: Action) {
  const { name, params } = (action.payload ?? {}) as { name?: string; params?: object };
  const hasTabs = state.routes.some((route) => route.name === 'homepage' && route.state);
  if (action.type !== 'NAVIGATE' || hasTabs || !name || !isTabName(name)) return action;
  return CommonActions.navigate('homepage', { screen: name, params }) as Action;
}

const documentTitle = {
  formatter: (options?: { title?: string }) =>
    options?.title ? `${options.title} | Norv` : 'Norv',
};

/** The root of all navigation. `initialLink` is the product id of the link that opened the app. */
export function Routes({ initialLink }: { initialLink: string }) {
  const { setInitialLink } = useShareOption();
  useEffect(() => setInitialLink(initialLink), [initialLink, setInitialLink]);

  return (
    <ErrorBoundary section="Navigation">
      <DrawerMenuProvider>
        <NavigationContainer
          ref={navigationRef}
          linking={linking}
          documentTitle={documentTitle}
          // `navigate('home', …)` is called from everywhere, also from outside the tabs.
          navigationInChildEnabled
        >
          <Drawer.Navigator
            // The drawer only switches between its routes: its panel never opens.
            screenOptions={{ headerShown: false, swipeEnabled: false }}
            drawerContent={drawerContent}
            UNSTABLE_router={(original) => ({
              getStateForAction: (state, action, options) =>
                original.getStateForAction(state, throughTabs(state, action), options),
            })}
            // In the tabs, the tab bar covers the bottom safe area.
            screenLayout={({ route, children }) =>
              route.name === 'homepage' ? children : <AboveBottomInset>{children}</AboveBottomInset>
            }
          >
            {Object.entries(routes).map(([name, component]) => (
              <Drawer.Screen key={name} name={name as keyof RootParams} component={component} />
            ))}
          </Drawer.Navigator>
        </NavigationContainer>
      </DrawerMenuProvider>
    </ErrorBoundary>
  );
}
