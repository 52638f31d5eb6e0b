import { yupResolver } from '@hookform/resolvers/yup';
import { useForm } from 'react-hook-form';
import { LoginRefused } from './passwordLogin';
import { logLoginFailure, mapLoginErrorToReason } from '@/analytics/customAnalyticsEvents';
import { handleRequestError } from '@/components/Shared/messages';
import { keyboard } from '@/platform/keyboard';
import { snackbars } from '@/platform/snackbar';
import type { Credentials } from '@/services/session/biometricCredentials';
import { object, string } from '@/utils/schema';
import { useSubmit } from '@/utils/useSubmit';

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
  const { control, formState, handleSubmit, reset } = useForm({
    defaultValues: { email: '', password: '' },
    mode: 'onChange',
    resolver: yupResolver(rules),
  });

  const { submit, isSubmitting } = useSubmit(async (credentials: Credentials) => {
    keyboard.dismiss();
    // Dismiss the previous attempt's error message.
    snackbars.dismiss();
    try {
      await logIn(credentials, reset);
    } catch (error) {
      void logLoginFailure(mapLoginErrorToReason(error));
      // Other errors have technical English messages.
      const message = error instanceof LoginRefused && error.message;
      handleRequestError(message || 'Erro ao validar conta!');
    }
  });

  return {
    control,
    errors: formState.errors,
    isBusy: isSubmitting,
    submit: () => void handleSubmit(submit)(),
  };
}
