import { yupResolver } from '@hookform/resolvers/yup';
import { useRef } from 'react';
import { LoginRefused } from './passwordLogin';
import { logLoginFailure, mapLoginErrorToReason } from '@/analytics/customAnalyticsEvents';
import { handleRequestError } from '@/components/Shared/messages';
import { keyboard } from '@/platform/keyboard';
import { snackbars } from '@/platform/snackbar';
import type { Credentials } from '@/services/session/biometricCredentials';
import { beginSessionChange } from '@/services/session/currentCustomer';
import { useForm } from '@/stores/useForm';
import { object, string } from '@/utils/schema';
import { useSubmit } from '@/stores/useSubmit';

const rules = object({
  email: string().required('E-mail é obrigatório.').email('E-mail inválido.'),
  password: string().required('Senha é obrigatória.'),
});

type LogIn = (credentials: Credentials, clearFields: () => void) => Promise<void>;

/**
 * The e-mail and password form. When `logIn` rejects, the reason is shown and the fields are kept.
 * Presses during a login are ignored.
 */
export function useLoginForm(logIn: LogIn) {
  // A login can end the session of another customer, and a refused one keeps what was typed.
  const isLoggingIn = useRef(false);
  const { control, formState, handleSubmit, reset } = useForm(
    {
      defaultValues: { email: '', password: '' },
      mode: 'onChange',
      resolver: yupResolver(rules),
    },
    () => isLoggingIn.current,
  );

  const { submit, isSubmitting } = useSubmit(async (credentials: Credentials) => {
    keyboard.dismiss();
    // Dismiss the previous attempt's error message.
    snackbars.dismiss();
    isLoggingIn.current = true;
    const { isOutdated } = beginSessionChange(credentials.email);
    try {
      await logIn(credentials, reset);
    } catch (error) {
      if (isOutdated()) return reset();
      void logLoginFailure(mapLoginErrorToReason(error));
      // Other errors have technical English messages.
      const message = error instanceof LoginRefused && error.message;
      handleRequestError(message || 'Erro ao validar conta!');
    } finally {
      isLoggingIn.current = false;
    }
  });

  return {
    control,
    errors: formState.errors,
    isBusy: isSubmitting,
    submit: () => void handleSubmit(submit)(),
  };
}
