/*
 * Menu page that puts together the customer or login card, the club card, the link rows and the
 * logout. `userData` from the login session decides between the customer's view and the guest's,
 * so a login or logout switches the page without navigation. The ways to log in or sign up run
 * through one helper, which makes both return to the menu.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { ClubCard } from './ClubCard/ClubCard';
import { AboutRows, MainRows } from './parts/MenuRows';
import { LoginCard, ProfileCard } from './parts/ProfileCard';
import { useMenuBiometricOffer } from './useMenuBiometricOffer';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import { BiometricModal } from '@/components/Shop/Login/BiometricModal';
import { WhenLoggedOut } from '@/components/Shop/Login/WhenLoggedOut';
import { handleLogout } from '@/contexts/Login/handleLogout';
import { resolveLoginStackOriginBack } from '@/contexts/Login/loginReturn';
import { useLogin } from '@/contexts/Login/loginSession';
import type { ScreenProps } from '@/navigation/params';
import { installedVersion } from '@/platform/appVersion/installedVersion';
import { colors } from '@/theme/colors';
import { useSubmit } from '@/stores/useSubmit';
import { fontSizes } from '@/theme/sizes';

export function MenuPage({ navigation, route }: ScreenProps<'menu'>) {
  const userData = useLogin((session) => session.userData);
  // `justLoggedIn` counts as false when the menu is opened without params. The result is spread
  // into the `BiometricModal` at the end of the page.
  const offer = useMenuBiometricOffer(navigation, route.params?.justLoggedIn ?? false);
  const logout = useSubmit(() => handleLogout());

  // `back` is worked out at the moment of the tap, from the navigation state of that time, and not
  // while rendering.
  const openLoginStack = (screen: 'login' | 'signupcpf') =>
    navigation.navigate('loginStack', {
      screen,
      params: { backTo: 'menu', back: resolveLoginStackOriginBack(navigation) },
    });
  const openLogin = () => openLoginStack('login');
  // Serves both the login card and the club card, so a sign-up from either one comes back to the
  // menu.
  const handleRegisterNavigation = () => openLoginStack('signupcpf');

  // The login card is left to `WhenLoggedOut` because missing `userData` alone doesn't prove a
  // guest. The logout button needs `userData` and so disappears together with the profile card.
  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={styles.content}
      showsVerticalScrollIndicator={false}
    >
      {userData ? (
        <ProfileCard customer={userData} />
      ) : (
        <WhenLoggedOut>
          <LoginCard onLogin={openLogin} onSignUp={handleRegisterNavigation} />
        </WhenLoggedOut>
      )}
      <ClubCard navigation={navigation} onSignUp={handleRegisterNavigation} />
      <MainRows navigation={navigation} onLoginNeeded={openLogin} />
      <AboutRows navigation={navigation} />
      {userData ? (
        <NorvButton
          variant="action"
          isPrimary={false}
          textColor={colors.primaryColorDark}
          onPress={logout.submit}
        >
          Sair da conta
        </NorvButton>
      ) : null}
      <Text style={styles.version}>{`Versão ${installedVersion}`}</Text>
      <BiometricModal {...offer} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.backgroundHome },
  content: { gap: 16, padding: 16 },
  version: { color: colors.blackGray, fontSize: fontSizes.fixed.smallText, textAlign: 'center' },
});
