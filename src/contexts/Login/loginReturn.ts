import type { NavigationState } from '@react-navigation/native';
import type { AnyNavigation, LoginStackOrigin, RootParams } from '@/navigation/params';
import { isOfFormerCustomer } from '@/navigation/personalParams';

/** The route parameters that say where to go after a login. */
export interface LoginReturn {
  /** A named destination. "menu" and the chat's new ticket take precedence over `back`. */
  backTo?: string;
  /** The screen from which the login was opened. */
  back?: LoginStackOrigin;
}

/** The `backTo` of a new ticket that was requested from the chat before a login. */
export const CHAT_PROTOCOL_BACK_TO = 'chatNewProtocol';

/** First screens of a flow: their back arrow may leave the login stack. */
const ENTRANCES = ['login', 'signupcpf', 'recoverpassword'];

/** Root routes that hold their screens directly, without tabs between. */
const FULL_SCREEN_STACKS: (keyof RootParams)[] = ['checkout', 'exchangeStack'];

const focusedRoute = ({ routes, index }: Pick<NavigationState, 'routes'> & { index?: number }) =>
  routes[index ?? routes.length - 1];

const openHome = (navigation: AnyNavigation, screen: string, params: object) =>
  navigation.navigate('homepage', { screen: 'home', params: { screen, params } });

/** The origin of the screen that opens the login, or undefined when there is none to return to. */
export function resolveLoginStackOriginBack(
  navigation: AnyNavigation,
): LoginStackOrigin | undefined {
  const tabs = navigation.getParent();
  const route = focusedRoute(navigation.getState());
  const tab = tabs && focusedRoute(tabs.getState())?.name;
  if (!route || !tab) return undefined;

  const root = tabs.getParent()?.getState();
  const drawerRoute = ((root && focusedRoute(root)?.name) ?? 'homepage') as keyof RootParams;
  if (drawerRoute === 'loginStack' || tab === 'loginStack') return undefined;
  const stack = FULL_SCREEN_STACKS.find((name) => name === tab);
  if (stack) return { drawerRoute: stack, tab: route.name, params: route.params };
  if (route.name === tab) return { drawerRoute, tab };
  return { drawerRoute, tab, screen: route.name, params: route.params };
}

/** Whoever logs in must not return to an order or a ticket of the customer who was there before. */
const canReturnTo = (origin?: LoginStackOrigin): origin is LoginStackOrigin =>
  origin !== undefined && !isOfFormerCustomer(origin.params);

/** Returns to the origin and merges `params` into its former parameters. */
function navigateToOriginBack(
  navigator: AnyNavigation,
  { drawerRoute, tab, screen, params: former }: LoginStackOrigin,
  params?: object,
): void {
  const own = former || params ? { ...former, ...params } : undefined;
  const target = screen ? { screen, params: own } : own;
  navigator.navigate(drawerRoute, { screen: tab, params: target });
}

export const resetLoginStack = (loginStack: AnyNavigation) =>
  loginStack.reset({ index: 0, routes: [{ name: 'login' }] });

/** The back arrow of every screen of the login stack. */
export function handleLoginStackBack(
  navigation: AnyNavigation,
  back: LoginStackOrigin | undefined,
  routeName: string,
  returnToLogin = false,
): void {
  const { routes, index } = navigation.getState();
  const parent = navigation.getParent();
  const cameFromLogin = returnToLogin && routes[index - 1]?.name === 'login';
  const isWayOut = ENTRANCES.includes(routeName) && (routeName === 'login' || !cameFromLogin);

  if (canReturnTo(back) && parent && (isWayOut || !navigation.canGoBack())) {
    navigateToOriginBack(parent, back);
    // An abandoned sign-up must not remain in the stack for the next login.
    if (routeName !== 'login') resetLoginStack(navigation);
  } else if (navigation.canGoBack()) navigation.goBack();
  else parent?.navigate('homepage');
}

/** Leaves the login stack for `backTo`, `back` or the home. */
export function navigateAfterLogin(navigation: AnyNavigation, { backTo, back }: LoginReturn): void {
  const justLoggedIn = true;
  const parent = navigation.getParent();
  if (backTo === 'menu') {
    const params = { screen: 'menu', params: { justLoggedIn } };
    navigation.navigate('homepage', { screen: 'menu', params });
  } else if (backTo === CHAT_PROTOCOL_BACK_TO) {
    openHome(navigation, 'NewProtocol', { fromChat: true, justLoggedIn });
  } else if (canReturnTo(back) && parent) {
    navigateToOriginBack(parent, back, { justLoggedIn });
  } else {
    openHome(navigation, 'initial', { justLoggedIn, ...(backTo && { backTo }) });
  }
}

/** Like `navigateAfterLogin`, and resets the stack so that the sign-up or recovery is gone. */
export function leaveLoginStackAfterAuth(
  navigation: AnyNavigation,
  { backTo, back }: LoginReturn,
): void {
  navigateAfterLogin(navigation, backTo || back ? { backTo, back } : { backTo: 'menu' });
  resetLoginStack(navigation);
}
