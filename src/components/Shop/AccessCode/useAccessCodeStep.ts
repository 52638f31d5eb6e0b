/*
 * Drives the step in which a customer enters an emailed access code to set a password and is then
 * logged in. One submit applies the code, logs in with the data held in the sign-up store, shows
 * the result for a moment and leaves the login stack. The view state tells the screen which phase
 * to draw, and a failed login leads back to the form with the digits kept. Resending the code is a
 * separate submit with its own busy flag.
 */
import { useRef, useState } from 'react';
import { CODE_LENGTH } from './enterCode';
import { handleRequestError } from '@/components/Shared/messages';
import {
  leaveLoginStackAfterAuth,
  type LoginReturn,
  resetLoginStack,
} from '@/contexts/Login/loginReturn';
import { LoginRefused } from '@/contexts/Login/passwordLogin';
import { logInWithNewPassword } from '@/contexts/SignUp/logInWithNewPassword';
import { CODE_NOT_SENT_MESSAGE } from '@/contexts/SignUp/signUpMessages';
import { clearSignUp, handleSendCodeEmail, useSignUp } from '@/contexts/SignUp/SignUpProvider';
import type { AnyNavigation } from '@/navigation/params';
import { snackbars } from '@/platform/snackbar';
import { beginSessionChange } from '@/services/session/currentCustomer';
import { wait } from '@/utils/time';
import { useSubmit } from '@/stores/useSubmit';

const RESULT_MS = 2000;

export type CodeStepView = 'form' | 'loggingIn' | 'succeeded' | 'failed';

export interface AccessCodeOptions {
  navigation: AnyNavigation;
  loginReturn?: LoginReturn;
  /** Sets the password with the code. Resolves to false when that fails. */
  applyCode(code: string): Promise<boolean>;
}

export function useAccessCodeStep({ navigation, loginReturn = {}, applyCode }: AccessCodeOptions) {
  const [digits, setDigits] = useState<string[]>(Array(CODE_LENGTH).fill(''));
  const [view, setView] = useState<CodeStepView>('form');
  const code = digits.join('');
  // The last code that was applied with success. A ref keeps it across renders without causing
  // one.
  const appliedCode = useRef('');

  function leave(): void {
    // Without a parent navigator there is no route to compare, and the normal exit is taken.
    const root = navigation.getParent()?.getState();
    // A customer who has left the login stack in the meantime is not redirected.
    if (root && root.routes[root.index]?.name !== 'loginStack') resetLoginStack(navigation);
    else leaveLoginStackAfterAuth(navigation, loginReturn);
    clearSignUp();
  }

  const verification = useSubmit(async () => {
    const { userDataLogin } = useSignUp.getState();
    // Taken before the first await, so that later steps can tell whether another session change
    // has begun since.
    const { isOutdated } = beginSessionChange(userDataLogin.email);
    // Dismiss the previous attempt's error message.
    snackbars.dismiss();
    // A code works once. After a failed login, the next press only repeats the login.
    if (code !== appliedCode.current) {
      const isApplied = await applyCode(code);
      // Recorded before the outdated check: the code is used up even if this attempt is dropped,
      // and must not be applied again.
      if (isApplied) appliedCode.current = code;
      if (isOutdated()) return;
      if (!isApplied) return handleRequestError('Código de acesso inválido!');
    }

    setView('loggingIn');
    try {
      await logInWithNewPassword(userDataLogin);
    } catch (error) {
      // An outdated attempt goes back to the form without a message, as its failure no longer
      // concerns the current session.
      if (isOutdated()) return setView('form');
      // Other errors have technical English messages.
      handleRequestError(error instanceof LoginRefused ? error.message : undefined);
      setView('failed');
      // The failure view stays for two seconds before the form returns for another try.
      await wait(RESULT_MS);
      return setView('form');
    }
    setView('succeeded');
    await wait(RESULT_MS);
    leave();
  });

  const resending = useSubmit(() =>
    handleSendCodeEmail(useSignUp.getState().userDataLogin).catch(() =>
      handleRequestError(CODE_NOT_SENT_MESSAGE),
    ),
  );

  return {
    view,
    digits,
    setDigits,
    isComplete: code.length === CODE_LENGTH,
    isVerifying: verification.isSubmitting,
    verify: verification.submit,
    isResending: resending.isSubmitting,
    resend: resending.submit,
  };
}
