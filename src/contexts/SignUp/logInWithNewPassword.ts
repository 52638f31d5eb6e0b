/*
 * Opens a session with the new password, then loads the customer's record and publishes it as the
 * login. The order matters: the record belongs to the open session, and the credentials are kept
 * only once a customer was found.
 */
import { EVENT_LOGIN, trackEvent } from '@/analytics/attributionBridge';
import { setLogin } from '@/contexts/Login/loginSession';
import { keepCredentials, LoginRefused, openSession } from '@/contexts/Login/passwordLogin';
import { masterDataService } from '@/services/customers/masterData';
import type { Credentials } from '@/services/session/biometricCredentials';
import { biometricSettings } from '@/services/session/biometricSettings';

const NO_RESPONSE = 'Conta não encontrada! Crie uma conta para fazer login.';

/** The login that ends a sign-up or a password recovery. */
export async function logInWithNewPassword({ email, password }: Credentials): Promise<void> {
  await openSession({ email, password }, NO_RESPONSE);
  const { user } = await masterDataService.getUserLogged();
  // Thrown before the event, the login state and the credentials, so none of them is touched here.
  if (!user) throw new LoginRefused();
  trackEvent(EVENT_LOGIN);
  setLogin(user);
  await keepCredentials({ email, password });
  await biometricSettings.forgetManualLogout();
}
