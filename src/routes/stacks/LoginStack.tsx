/*
 * Puts login, sign-up and password recovery in one stack, inside the provider of the sign-up data.
 * The stack's layout wraps its content in ResetForNextCustomer, which drops that data and the open
 * steps once a customer has left. The steps share withWayBack, which hands the route's name and
 * parameters to handleLoginStackBack; familyContent has a search header instead.
 */
import { type ReactNode, useEffect } from 'react';
import {
  navigationBack,
  navigationOptionsStyle,
  navigationStackSearchWithBack,
} from '../headerPresets';
import { titled } from '../routeHeaders';
import { screen, Stack } from '../stack';
import type { AnyNavigation, AppNavigation, LoginStackOrigin } from '@/navigation/params';
import { HeaderForgotPassword } from '@/components/Shop/Header/HeaderForgotPassword';
import { handleLoginStackBack, resetLoginStack } from '@/contexts/Login/loginReturn';
import { clearSignUp, SignUpProvider } from '@/contexts/SignUp/SignUpProvider';
import { onCustomerLeft } from '@/services/session/currentCustomer';

export function LoginStack() {
  return (
    <SignUpProvider>
      <Stack
        screenOptions={navigationOptionsStyle}
        layout={(props) => <ResetForNextCustomer {...props} />}
      >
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

interface LayoutProps {
  navigation: AnyNavigation & { isFocused(): boolean };
  children: ReactNode;
}

/** The steps of an abandoned sign-up hold a name and a CPF, which the next customer must not send. */
function ResetForNextCustomer({ navigation, children }: LayoutProps) {
  // What onCustomerLeft returns becomes the effect's cleanup, which React runs on unmount and
  // before subscribing with a new navigation object.
  useEffect(
    () =>
      onCustomerLeft(() => {
        // Whoever is using the stack now is the next customer.
        if (navigation.isFocused()) return;
        // Data and steps go together: resetting the stack alone would keep the typed values, and
        // clearing them alone would leave a later step open without them.
        clearSignUp();
        resetLoginStack(navigation);
      }),
    [navigation],
  );
  return children;
}

interface Props {
  navigation: AppNavigation;
  /**
   * A step opened without parameters passes undefined for both the origin and the flag.
   */
  route: { name: string; params?: { back?: LoginStackOrigin; returnToLogin?: boolean } };
}

/** A chevron to the previous step or, from the first step, to the login's origin. */
const withWayBack = ({ navigation, route: { name, params } }: Props) =>
  navigationBack(() => handleLoginStackBack(navigation, params?.back, name, params?.returnToLogin));
