/*
 * Holds the message list and the page of a message, within one search-list provider. The details
 * go back in the ordinary way, while the list leaves through leaveMessages.
 */
import { navigationBack, navigationOptionsStyle } from '../headerPresets';
import { titled, withBack } from '../routeHeaders';
import { screen, Stack } from '../stack';
import type { ScreenProps } from '@/navigation/params';
import { navigateCrossTabBack } from '@/navigation/backTarget';
import { SearchListProvider } from '@/contexts/SearchList/SearchListProvider';

export function MessagesStack() {
  return (
    <SearchListProvider>
      <Stack screenOptions={navigationOptionsStyle}>
        {screen('Messages', (props) => navigationBack(() => leaveMessages(props)), titled)}
        {screen('MessagesDetails', withBack, titled)}
      </Stack>
    </SearchListProvider>
  );
}

function leaveMessages({ navigation, route }: ScreenProps<'Messages'>) {
  const back = route.params?.back;
  // The list has no earlier step to pop, so without an origin it opens the menu tab at its "menu"
  // screen.
  if (back) navigateCrossTabBack(navigation, back);
  else navigation.navigate('menu', { screen: 'menu' });
}
