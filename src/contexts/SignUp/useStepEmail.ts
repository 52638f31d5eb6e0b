import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useSignUp } from './SignUpProvider';
import { resetLoginStack } from '@/contexts/Login/loginReturn';
import type { AnyNavigation } from '@/navigation/params';

/**
 * The e-mail of the sign-up or recovery in progress. Without one, the step returns to the login
 * screen: a browser's history can reopen a step whose data has been cleared.
 */
export function useStepEmail(navigation: AnyNavigation): string {
  const [email] = useState(() => useSignUp.getState().userDataLogin.email);
  useFocusEffect(
    useCallback(() => {
      if (!email) resetLoginStack(navigation);
    }, [email, navigation]),
  );
  return email;
}
