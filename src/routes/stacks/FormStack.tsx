/*
 * Holds the form page in a stack whose header gets its back button from the page's navigation.
 */
import { navigationBackOnly, navigationOptionsStyle } from '../headerPresets';
import { screen, Stack } from '../stack';

export function FormStack() {
  return (
    <Stack screenOptions={navigationOptionsStyle}>
      {screen('formPage', ({ navigation }) => navigationBackOnly(navigation))}
    </Stack>
  );
}
