import { getCurrentBackParam } from './backTarget';
import type { AppNavigation, ScreenParams } from './params';

/** Opens a listed product in the home tab. From a list in another tab, "back" returns to that list. */
export function openProduct(
  navigation: AppNavigation,
  params: ScreenParams['ProductDetailsPage'],
): void {
  // After the first tap of a double tap, the list is no longer focused.
  if (!navigation.isFocused()) return;
  const list = getCurrentBackParam();
  const back = typeof list === 'object' && list.name !== 'home' ? list : undefined;
  navigation.navigate('home', { screen: 'ProductDetailsPage', params: { ...params, back } });
}
