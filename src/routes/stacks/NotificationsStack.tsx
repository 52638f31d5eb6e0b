import { navigationOptionsStyle, supportStackScreenOptions } from '../headerPresets';
import { supportHeader, supportHeaderWithoutBack } from '../routeHeaders';
import { screen, ScreenGroup, Stack } from '../stack';

export function NotificationsStack() {
  return (
    <Stack screenOptions={navigationOptionsStyle}>
      {screen('Notifications', { headerTitleAlign: 'left' })}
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
