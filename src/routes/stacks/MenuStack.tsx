/*
 * Puts the "menu" screen, with a titled header, in its own stack.
 */
import { navigationOptionsStyle } from '../headerPresets';
import { titled } from '../routeHeaders';
import { screen, Stack } from '../stack';

export function MenuStack() {
  return <Stack screenOptions={navigationOptionsStyle}>{screen('menu', titled)}</Stack>;
}
