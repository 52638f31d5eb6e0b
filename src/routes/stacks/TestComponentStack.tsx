import { navigationBack, navigationOptionsWithBack } from '../headerPresets';
import { screen, Stack } from '../stack';

/** Shows content blocks to developers. Nothing opens this tab. */
export function TestComponentStack() {
  return (
    <Stack screenOptions={navigationOptionsWithBack}>
      {screen('render-test-component', ({ navigation }) =>
        navigationBack(() => navigation.navigate('home')),
      )}
    </Stack>
  );
}
