import { navigationOptionsStyle } from '../headerPresets';
import { screen, Stack } from '../stack';

/** The chat screen renders its own header, which depends on the conversation. */
export function ChatStack() {
  return (
    <Stack screenOptions={navigationOptionsStyle}>
      {screen('ChatDetail', { headerShown: false })}
    </Stack>
  );
}
