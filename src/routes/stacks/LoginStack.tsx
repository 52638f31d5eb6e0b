import {
  navigationBack,
  navigationOptionsStyle,
  navigationStackSearchWithBack,
} from '../headerPresets';
import { titled } from '../routeHeaders';
import { screen, Stack } from '../stack';
import type { AppNavigation, LoginStackOrigin } from '@/navigation/params';
import { HeaderForgotPassword } from '@/components/Shop/Header/HeaderForgotPassword';
import { handleLoginStackBack } from '@/contexts/Login/loginReturn';
import { SignUpProvider } from '@/contexts/SignUp/SignUpProvider';

export function LoginStack() {
  return (
    <SignUpProvider>
      <Stack screenOptions={navigationOptionsStyle}>
        {screen('login', withWayBack, titled)}
        {screen('signupcheckemail', withWayBack, titled)}
        {screen('signupsetpassword', withWayBack, titled)}
        {screen('signupsetcode', withWayBack, titled)}
        {screen('signup', withWayBack, titled)}
        {screen('signupcpf', withWayBack, titled)}
        {screen('recoverpassword', withWayBack, { headerTitle: () => <HeaderForgotPassword /> })}
        {screen('setpasswordrecover', withWayBack, titled)}
        {screen('confirmcoderecoverpassword', withWayBack, titled)}
        {screen('familyContent', navigationStackSearchWithBack)}
      </Stack>
    </SignUpProvider>
  );
}

interface Props {
  navigation: AppNavigation;
  route: { name: string; params?: { back?: LoginStackOrigin; returnToLogin?: boolean } };
}

/** A chevron to the previous step or, from the first step, to the login's origin. */
const withWayBack = ({ navigation, route: { name, params } }: Props) =>
  navigationBack(() => handleLoginStackBack(navigation, params?.back, name, params?.returnToLogin));
