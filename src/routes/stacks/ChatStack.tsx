import { navigationOptionsStyle } from '../headerPresets';
import { titled } from '../routeHeaders';
import { screen, Stack } from '../stack';

export function ChatStack() {
  return <Stack screenOptions={navigationOptionsStyle}>{screen('ChatDetail', titled)}</Stack>;
}
