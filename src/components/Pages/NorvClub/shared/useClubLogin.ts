import { useNavigation } from '@react-navigation/native';
import { resolveLoginStackOriginBack } from '@/contexts/Login/loginReturn';
import { useLogin } from '@/contexts/Login/loginSession';
import type { AppNavigation } from '@/navigation/params';

/** The e-mail by which the club knows the customer, or '' for a guest. */
export const useMemberEmail = () => useLogin(({ userData }) => (userData && userData.email) || '');

/** Returns a function that opens the login, which then returns to the club page. */
export function useOpenLogin() {
  const navigation = useNavigation<AppNavigation>();
  return () =>
    navigation.navigate('loginStack', {
      screen: 'login',
      params: { backTo: 'norvClub', back: resolveLoginStackOriginBack(navigation) },
    });
}
