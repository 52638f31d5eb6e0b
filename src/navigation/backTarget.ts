import type { NavigationState } from '@react-navigation/native';
import { navigationRef } from './navigationRef';
import type { AnyNavigation, Places, ScreenOf, ScreenParams, StackName } from './params';
import { clock } from '@/utils/clock';

/**
 * The route parameter `back` of a screen whose back button returns to another tab or drawer
 * route, and there to one of its screens, instead of to the screen below.
 */
export type BackTarget =
  { [Name in StackName]: { name: Name; screen?: ScreenOf<Name> | '' } }[StackName] | keyof Places;

/** The `back` of every screen that the inbox opens in another tab. */
export const notificationsBackNavigation: BackTarget = {
  name: 'notificationsStack',
  screen: 'Notifications',
};

/**
 * A stack that has one of these screens is reset to it when the customer returns to another tab.
 */
const FIRST_SCREENS = ['initial', 'myRequestsList', 'carrinho'];

const PRODUCT_PAUSE_MS = 600;
let cartProductsPausedUntil = 0;

/** Opens the cart tab from anywhere. */
export function navigateToCart(navigation: AnyNavigation, params?: ScreenParams['carrinho']): void {
  const tabs = navigation.getParent()?.getState();
  const isInCart = tabs?.routes[tabs.index]?.name === 'Carrinho';
  navigation.navigate('Carrinho', { screen: 'carrinho', params: isInCart ? undefined : params });
}

/** Returns to another tab and resets the stack that is left. */
export function navigateCrossTabBack(navigation: AnyNavigation, back: BackTarget): void {
  const parent = navigation.getParent();
  if (!parent) return navigation.goBack();

  if (back === 'Carrinho' || (typeof back === 'object' && back.name === 'Carrinho')) {
    cartProductsPausedUntil = clock.now() + PRODUCT_PAUSE_MS;
  }
  navigateToBackTarget(parent, back);

  const { routeNames, index } = navigation.getState();
  const first = FIRST_SCREENS.find((name) => routeNames.includes(name));
  if (first) navigation.reset({ index: 0, routes: [{ name: first }] });
  // Not `canGoBack()`: the tabs can always go back, which would leave the target.
  else if (index > 0) navigation.goBack();
}

/** Opens the target without changing the stack that is left. */
export function navigateToBackTarget(navigation: AnyNavigation, back: BackTarget): void {
  const { name, screen } = typeof back === 'string' ? { name: back, screen: '' } : back;
  const stack = findRoute(navigation, name)?.state;
  // A closed screen would reopen without its parameters, so show the stack as it is.
  const isClosed = stack && !stack.routes.some((route) => route.name === screen);
  navigation.navigate(name, screen && !isClosed ? { screen, merge: true } : undefined);
}

/** The tab or root route of that name, whichever navigator the caller belongs to. */
function findRoute(
  navigation: AnyNavigation | undefined,
  name: string,
): NavigationState['routes'][number] | undefined {
  if (!navigation) return undefined;
  // The parent comes first: a tab and a screen in its stack can have the same name ("menu").
  return (
    findRoute(navigation.getParent(), name) ??
    navigation.getState().routes.find((route) => route.name === name)
  );
}

/** The back step of the cart tab: to the screen below, else to where the cart was opened from. */
export function handleCartStackHeaderBack(navigation: AnyNavigation): void {
  const { index, routes } = navigation.getState();
  const back = (routes[index]?.params as { back?: BackTarget } | undefined)?.back;
  if (index > 0) navigation.goBack();
  else if (back) navigateCrossTabBack(navigation, back);
  else navigation.getParent()?.navigate('home');
}

export function shouldSuppressCartProductNavigation(): boolean {
  return clock.now() < cartProductsPausedUntil;
}

/** The current screen as a `BackTarget`. */
export function getCurrentBackParam(): BackTarget | undefined {
  if (!navigationRef.isReady()) return undefined;
  const names: string[] = [];
  let state: NavigationState | undefined = navigationRef.getRootState();
  while (state?.routes) {
    const route: NavigationState['routes'][number] | undefined = state.routes[state.index ?? 0];
    if (!route) break;
    names.push(route.name);
    state = route.state as NavigationState | undefined;
  }
  if (names[0] === 'homepage') names.shift();
  const [name, screen = ''] = names;
  return name ? ({ name, screen } as BackTarget) : undefined;
}
