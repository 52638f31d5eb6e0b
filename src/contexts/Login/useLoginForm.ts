import { yupResolver } from '@hookform/resolvers/yup';
import { useRef, useState } from 'react';
import { useForm } from 'react-hook-form';
import { LoginRefused } from './passwordLogin';
import { logLoginFailure, mapLoginErrorToReason } from '@/analytics/customAnalyticsEvents';
import { handleRequestError } from '@/components/Shared/messages';
import { keyboard } from '@/platform/keyboard';
import { snackbars } from '@/platform/snackbar';
import type { Credentials } from '@/services/session/biometricCredentials';
import { object, string } from '@/utils/schema';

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
  const [isBusy, setIsBusy] = useState(false);
  const isRunning = useRef(false);

  async function run(credentials: Credentials): Promise<void> {
    if (isRunning.current) return;
    isRunning.current = true;
    keyboard.dismiss();
    // Dismiss the previous attempt's error message.
    snackbars.dismiss();
    setIsBusy(true);
    try {
      await logIn(credentials, reset);
    } catch (error) {
      void logLoginFailure(mapLoginErrorToReason(error));
      // Other errors have technical English messages.
      const message = error instanceof LoginRefused && error.message;
      handleRequestError(message || 'Erro ao validar conta!');
    } finally {
      isRunning.current = false;
      setIsBusy(false);
    }
  }

  return { control, errors: formState.errors, isBusy, submit: () => void handleSubmit(run)() };
}
