import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { SWRConfig } from 'swr';
import { ShoppingCartProvider } from '@/contexts/Cart/ShoppingCartProvider';
import { LoginProvider } from '@/contexts/Login/LoginProvider';
import { keyValueStore } from '@/platform/keyValueStore';
import { navigationRef } from '@/navigation/navigationRef';
import { userTokenStore } from '@/services/session/userTokenStore';

const Tabs = createBottomTabNavigator<any>();

interface Opened {
  /** The id of a sandbox cart, stored as if by an earlier visit. */
  cartId: string;
  /** The logged-in customer. */
  email?: string;
  /** By route name; the first one opens. */
  screens: Record<string, ComponentType<any>>;
}

/** Renders screens with a stored cart and, optionally, a stored session. */
export async function openWithCart({ cartId, email, screens }: Opened): Promise<void> {
  const stored = JSON.stringify({ shoppingCartId: cartId });
  await keyValueStore.set('@norvZuvido:shoppingCartId', stored);
  if (email) await userTokenStore.saveToken(sandbox.state.sessions.start(email));
  await render(
    <SWRConfig value={{ provider: () => new Map(), dedupingInterval: 0, loadingTimeout: 0 }}>
      <LoginProvider>
        <ShoppingCartProvider>
          <NavigationContainer ref={navigationRef}>
            <Tabs.Navigator>
              {Object.entries(screens).map(([name, component]) => (
                <Tabs.Screen key={name} name={name} component={component} />
              ))}
            </Tabs.Navigator>
          </NavigationContainer>
        </ShoppingCartProvider>
      </LoginProvider>
    </SWRConfig>,
  );
}
