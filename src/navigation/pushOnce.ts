import { StackActions } from '@react-navigation/native';
import type { AppNavigation, ScreenParams } from './params';

/** Pushes a screen once per double tap: after the first tap the caller is no longer focused. */
export function pushOnce<Name extends keyof ScreenParams>(
  navigation: AppNavigation,
  screen: Name,
  params?: ScreenParams[Name],
): void {
  if (navigation.isFocused()) navigation.dispatch(StackActions.push(screen, params));
}
