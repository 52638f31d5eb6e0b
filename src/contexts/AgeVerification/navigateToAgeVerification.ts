import { getCurrentBackParam } from '@/navigation/backTarget';
import { navigate } from '@/navigation/navigationRef';

/** Opens the age verification page. Its back arrow returns to the currently focused screen. */
export function navigateToAgeVerification(): void {
  const params = { back: getCurrentBackParam() };
  navigate('homepage', { screen: 'user', params: { screen: 'ageVerification', params } });
}
