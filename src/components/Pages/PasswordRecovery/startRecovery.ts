/*
 * Looks up the customer, asks the limiter and only then sends the code, so a refused e-mail
 * address receives nothing. Each outcome is returned as text or undefined, never thrown.
 */
import { CODE_NOT_SENT_MESSAGE } from '@/contexts/SignUp/signUpMessages';
import { handleSendCodeEmail, setUserDataLogin } from '@/contexts/SignUp/SignUpProvider';
import { masterDataService } from '@/services/customers/masterData';
import { isRecoveryBlocked, LOGIN_MAX_RETRIES_MESSAGE } from '@/services/identity/loginLimiter';

/** Checks the account and e-mails the code. Resolves to the reason if the recovery can't start. */
export async function startRecovery(email: string): Promise<string | undefined> {
  try {
    const record = await masterDataService.getDocuments(email);
    // An unknown e-mail is recognised by a record without keys.
    if (!Object.keys(record).length) return 'E-mail não cadastrado, crie uma conta no aplicativo';
    if (await isRecoveryBlocked(email)) return LOGIN_MAX_RETRIES_MESSAGE;
    await handleSendCodeEmail({ email });
    // Reached only once the code was sent; SetPasswordRecover fills in the password later.
    setUserDataLogin({ email, password: '' });
    return undefined;
  } catch {
    return CODE_NOT_SENT_MESSAGE;
  }
}
