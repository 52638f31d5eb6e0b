/*
 * Holds the single "norvClub" screen, with a title and a back button that leads to a target.
 */
import { navigationOptionsStyle } from '../headerPresets';
import { titled, withBackToTarget } from '../routeHeaders';
import { screen, Stack } from '../stack';

export function NorvClubStack() {
  return (
    <Stack screenOptions={navigationOptionsStyle}>
      {screen('norvClub', withBackToTarget, titled)}
    </Stack>
  );
}
