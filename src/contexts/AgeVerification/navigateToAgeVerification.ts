import { getCurrentBackParam } from '@/navigation/backTarget';
import { navigate } from '@/navigation/navigationRef';

/** Opens the page for confirming one's data; its back arrow returns to the screen in front now. */
export function navigateToAgeVerification(): void {
  const params = { back: getCurrentBackParam() };
  navigate('homepage', { screen: 'user', params: { screen: 'ageVerification', params } });
}
