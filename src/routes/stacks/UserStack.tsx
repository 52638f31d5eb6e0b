/*
 * Holds the customer's personal data, addresses, care protocols and a web view in one stack. Most
 * of the screens go back to a target rather than simply to the previous step. The address list
 * shows the logo header, and familyContent the search header.
 */
import {
  navigationLogo,
  navigationOptionsStyle,
  navigationStackSearchWithBack,
} from '../headerPresets';
import { titled, withBackToTarget } from '../routeHeaders';
import { screen, Stack } from '../stack';

export function UserStack() {
  return (
    <Stack screenOptions={navigationOptionsStyle}>
      {screen('personalData', withBackToTarget, titled)}
      {screen('personalDataForm', withBackToTarget, titled)}
      {screen('ageVerification', withBackToTarget, titled)}
      {screen('user-adresses', navigationLogo)}
      {screen('user-add-adresses', withBackToTarget, titled)}
      {screen('user-edit-adresses', withBackToTarget, titled)}
      {screen('myCareProtocols', withBackToTarget)}
      {screen('protocolDetails', withBackToTarget)}
      {screen('webview', withBackToTarget)}
      {screen('familyContent', navigationStackSearchWithBack)}
    </Stack>
  );
}
