import { checkLogin } from './checkLogin';
import { setLogin, setUserToken } from './loginSession';
import { syncQueuedMarketingProfile } from './marketingProfile';
import { storeLoginToken } from './storeLoginToken';
import { biometrics } from '@/platform/biometrics';
import { showDialog } from '@/platform/dialog';
import {
  AUTH_STATUS_LOGIN_MAX_RETRIES,
  LOGIN_MAX_RETRIES_MESSAGE,
} from '@/services/identity/loginLimiter';
import { automaticBiometricPrompt } from '@/services/session/automaticBiometricPrompt';
import { biometricCredentials, type Credentials } from '@/services/session/biometricCredentials';
import { biometricSettings } from '@/services/session/biometricSettings';
import { beginSessionChange, type SessionChange } from '@/services/session/currentCustomer';
import { handleLogin } from '@/services/identity/handleLogin';
import { sessionExpiryBus } from '@/services/session/sessionExpiryBus';
import { userTokenStore } from '@/services/session/userTokenStore';
import { printError } from '@/utils/printError';
import { withTimeout } from '@/utils/time';

const SENSOR_LIMIT_MS = 3000;

/** Rejects when the device does not respond: requests can be waiting for a session renewal. */
export const readSensor = () => withTimeout(biometrics.sensor(), SENSOR_LIMIT_MS);

export const promptText = (sensor: string | null, purpose: string) =>
  `${sensor === 'FaceID' ? 'Use seu FaceID' : 'Use sua digital'} para ${purpose}`;

/**
 * Logs in and returns the token, or undefined when refused. Shows a dialog for a blocked account.
 * An outdated login counts as refused.
 */
export async function tokenFor(
  { email, password }: Credentials,
  login: SessionChange,
): Promise<string | undefined> {
  const { data } = await handleLogin(email, password);
  if (login.isOutdated()) return undefined;
  if (data?.authStatus === AUTH_STATUS_LOGIN_MAX_RETRIES) {
    showDialog({ title: 'Atenção', text: LOGIN_MAX_RETRIES_MESSAGE });
  }
  return data?.authCookie?.Value || undefined;
}

/** Shows one prompt and logs in. Run it through `startAutomaticBiometricPrompt`. */
export async function logInByBiometrics(message: string): Promise<boolean> {
  if (!(await biometrics.confirm(message))) return false;
  const credentials = await biometricCredentials.read();
  const login = beginSessionChange(credentials?.email);
  const token = credentials && (await tokenFor(credentials, login));
  if (!token) return false;
  await storeLoginToken(credentials.email, token, login);
  setUserToken(token);
  setLogin(credentials.email);
  automaticBiometricPrompt.queueInsiderSyncAfterBiometricLogin(credentials.email);
  return true;
}

/** Resumes a live session, or else logs in by biometrics. Never rejects. */
export async function autoLoginBiometric(): Promise<boolean> {
  try {
    return (
      (await automaticBiometricPrompt.joinAutomaticBiometricPrompt()) ||
      (await resumeSession()) ||
      (await promptAutomatically())
    );
  } catch (error) {
    printError('Erro no autoLoginBiometric:', error);
    return false;
  }
}

async function resumeSession(): Promise<boolean> {
  if (!(await checkLogin())) return false;
  const token = await userTokenStore.getToken();
  if (token) setUserToken(token);
  return true;
}

async function promptAutomatically(): Promise<boolean> {
  if (automaticBiometricPrompt.getAutomaticBiometricPromptStatus() !== 'idle') return false;
  if (!(await readSensor()).available) return false;
  const message = promptText(await biometricSettings.preferredSensor(), 'login');
  const attempt = () => logInByBiometrics(message);
  const isLoggedIn = await automaticBiometricPrompt.startAutomaticBiometricPrompt(attempt);
  // A renewal that joined this prompt syncs the profile itself when it ends.
  if (isLoggedIn && !sessionExpiryBus.isHandlingSessionExpired()) syncQueuedMarketingProfile();
  return isLoggedIn;
}
