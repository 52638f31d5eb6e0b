import { StackActions } from '@react-navigation/native';
import { getCurrentBackParam } from './backTarget';
import { navigate } from './navigationRef';
import type { AppNavigation, ScreenOf, ScreenParams } from './params';

/**
 * Pushes a screen on the caller's stack, or opens it in the home tab if that stack lacks it. A
 * double tap opens it once: after the first tap the caller is no longer focused.
 */
export function pushOnce<Name extends ScreenOf<'home'>>(
  navigation: AppNavigation,
  screen: Name,
  params?: ScreenParams[Name],
): void {
  if (!navigation.isFocused()) return;
  const routeNames: string[] = navigation.getState().routeNames;
  if (routeNames.includes(screen)) navigation.dispatch(StackActions.push(screen, params));
  else openInHome(screen, params);
}

/**
 * Opens a screen in the home tab, on top of what is open there. From elsewhere, its back button
 * returns to the present screen.
 */
export function openInHome<Name extends ScreenOf<'home'>>(
  screen: Name,
  params?: ScreenParams[Name],
): void {
  const present = getCurrentBackParam();
  const back = typeof present === 'object' && present.name !== 'home' ? present : undefined;
  navigate('home', { screen, params: { ...(back && { back }), ...params }, pop: false } as never);
}
