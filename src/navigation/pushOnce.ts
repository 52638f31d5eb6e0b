import { StackActions } from '@react-navigation/native';
import { getCurrentBackParam } from './backTarget';
import type { AppNavigation, ScreenOf, ScreenParams } from './params';

// After the first tap of a double tap the caller is no longer focused, so both open one screen.

/** Pushes a screen on the caller's stack, or opens it in the home tab if that stack lacks it. */
export function pushOnce<Name extends ScreenOf<'home'>>(
  navigation: AppNavigation,
  screen: Name,
  params?: ScreenParams[Name],
): void {
  const routeNames: string[] = navigation.getState().routeNames;
  if (!routeNames.includes(screen)) openInHome(navigation, screen, params);
  else if (navigation.isFocused()) navigation.dispatch(StackActions.push(screen, params));
}

/** Opens a screen in the home tab. From another tab, its back button returns to the caller. */
export function openInHome<Name extends ScreenOf<'home'>>(
  navigation: AppNavigation,
  screen: Name,
  params?: ScreenParams[Name],
): void {
  if (!navigation.isFocused()) return;
  const caller = getCurrentBackParam();
  const back = typeof caller === 'object' && caller.name !== 'home' ? caller : undefined;
  navigation.navigate('home', { screen, params: { back, ...params } } as never);
}
