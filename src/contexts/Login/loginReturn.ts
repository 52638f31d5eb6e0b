import type { NavigationProp, NavigationState, ParamListBase } from '@react-navigation/native';
import type { LoginStackOrigin, RootParams } from '@/navigation/params';

/** The navigation of whichever screen calls, or of the navigator around it. */
export type AnyNavigation = Pick<
  NavigationProp<ParamListBase>,
  'getParent' | 'getState' | 'canGoBack' | 'goBack' | 'reset'
> & { navigate(name: string, params?: object): void };

/** What a screen of the login stack knows of the place to which a login leads. */
export interface LoginReturn {
  /** A place known by name; it counts before `back` where it has one of its own. */
  backTo?: string;
  /** Where the customer was when he asked for the login. */
  back?: LoginStackOrigin;
}

/** The chat's wish for a new ticket, which had to wait for a login. */
export const CHAT_PROTOCOL_BACK_TO = 'chatNewProtocol';

/** Where a sign-up or a recovery begins: its back arrow may lead out of the login stack. */
const ENTRANCES = ['login', 'signupcpf', 'recoverpassword'];

const focusedRoute = ({ routes, index }: Pick<NavigationState, 'routes'> & { index?: number }) =>
  routes[index ?? routes.length - 1];

const openHome = (navigation: AnyNavigation, screen: string, params: object) =>
  navigation.navigate('homepage', { screen: 'home', params: { screen, params } });

/** The place of the screen that asks for a login; nothing when it has none to return to. */
export function resolveLoginStackOriginBack(
  navigation: AnyNavigation,
): LoginStackOrigin | undefined {
  const tabs = navigation.getParent();
  const route = focusedRoute(navigation.getState());
  const tab = tabs && focusedRoute(tabs.getState())?.name;
  if (!route || !tab) return undefined;

  const root = tabs.getParent()?.getState();
  const drawerRoute = ((root && focusedRoute(root)?.name) ?? 'homepage') as keyof RootParams;
  if (drawerRoute === 'loginStack') return undefined;
  if (route.name === tab) return { drawerRoute, tab };
  return { drawerRoute, tab, screen: route.name, params: route.params };
}

/** Opens the place again as it was, with `params` laid over its own. */
export function navigateToOriginBack(
  navigator: AnyNavigation,
  { drawerRoute, tab, screen, params: former }: LoginStackOrigin,
  params?: object,
): void {
  const target = screen ? { screen, params: { ...former, ...params } } : params;
  navigator.navigate(drawerRoute, { screen: tab, params: target });
}

const startOver = (loginStack: AnyNavigation) =>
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

  if (back && parent && (isWayOut || !navigation.canGoBack())) {
    navigateToOriginBack(parent, back);
    // A sign-up left half-way must not lie under the next login.
    if (routeName !== 'login') startOver(navigation);
  } else if (navigation.canGoBack()) navigation.goBack();
  else parent?.navigate('homepage');
}

/** Leaves the login stack for the place that the login was asked for. */
export function navigateAfterLogin(navigation: AnyNavigation, { backTo, back }: LoginReturn): void {
  const justLoggedIn = true;
  const parent = navigation.getParent();
  if (backTo === 'menu') {
    const params = { screen: 'menu', params: { justLoggedIn } };
    navigation.navigate('homepage', { screen: 'menu', params });
  } else if (backTo === CHAT_PROTOCOL_BACK_TO) {
    openHome(navigation, 'NewProtocol', { fromChat: true, justLoggedIn });
  } else if (back && parent) {
    navigateToOriginBack(parent, back, { justLoggedIn });
  } else {
    openHome(navigation, 'initial', { justLoggedIn, ...(backTo && { backTo }) });
  }
}

/** The same after a sign-up or a recovery, whose screens must not stand there the next time. */
export function leaveLoginStackAfterAuth(
  navigation: AnyNavigation,
  { backTo, back }: LoginReturn,
): void {
  navigateAfterLogin(navigation, backTo || back ? { backTo, back } : { backTo: 'menu' });
  startOver(navigation);
}
