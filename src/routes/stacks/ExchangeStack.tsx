import { navigationOptionsStyle } from '../headerPresets';
import { titled, withBack } from '../routeHeaders';
import { screen, Stack } from '../stack';

export function ExchangeStack() {
  return (
    <Stack screenOptions={navigationOptionsStyle}>
      {screen('smartExchangeInstructions', withBack, titled)}
      {screen('smartExchangePage', withBack, titled)}
      {screen('selectionPage', withBack, titled)}
      {screen('conditionsPage', withBack, titled)}
      {screen('photosPage', withBack, titled)}
      {screen('personalDataPage', withBack, titled)}
      {screen('successPage', { headerShown: false })}
    </Stack>
  );
}
