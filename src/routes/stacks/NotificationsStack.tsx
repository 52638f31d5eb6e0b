/*
 * Holds the notification list and, in a group with the support header options, the protocol
 * screens. They are registered here as well as in the home stack, so they can open without leaving
 * this one.
 */
import { navigationOptionsStyle, supportStackScreenOptions } from '../headerPresets';
import { supportHeader, supportHeaderWithoutBack } from '../routeHeaders';
import { screen, ScreenGroup, Stack } from '../stack';
import { HeaderNotificationsIcons } from '@/components/Pages/Notifications/HeaderNotificationsIcons';

export function NotificationsStack() {
  return (
    <Stack screenOptions={navigationOptionsStyle}>
      {screen('Notifications', {
        headerTitleAlign: 'left',
        // Rendering null leaves the left side empty, where the header could otherwise draw a back
        // button beside the left-aligned title.
        headerLeft: () => null,
        headerRight: () => <HeaderNotificationsIcons />,
      })}
      <ScreenGroup screenOptions={supportStackScreenOptions}>
        {screen('Protocols', supportHeader)}
        {screen('NewProtocol', supportHeader)}
        {screen('ProtocolFailure', supportHeaderWithoutBack)}
        {screen('FinishedFlow', supportHeaderWithoutBack)}
        {screen('ProtocolDetails', supportHeader)}
        {screen('ProtocolChat', supportHeader)}
        {screen('MyRequestsScreen', supportHeader)}
      </ScreenGroup>
    </Stack>
  );
}
