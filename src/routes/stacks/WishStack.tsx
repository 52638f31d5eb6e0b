/*
 * Holds the wish list in its own stack, under the logo header.
 */
import { navigationLogo, navigationOptionsStyle } from '../headerPresets';
import { screen, Stack } from '../stack';

export function WishStack() {
  return <Stack screenOptions={navigationOptionsStyle}>{screen('wishList', navigationLogo)}</Stack>;
}
