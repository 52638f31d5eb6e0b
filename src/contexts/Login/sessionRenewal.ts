import { logInByBiometrics, readSensor } from './biometricLogin';
import { handleLogout } from './handleLogout';
import { setUserToken } from './loginSession';
import { syncQueuedMarketingProfile } from './marketingProfile';
import { navigate } from '@/navigation/navigationRef';
import { automaticBiometricPrompt } from '@/services/session/automaticBiometricPrompt';
import { biometricCredentials } from '@/services/session/biometricCredentials';
import { biometricSettings } from '@/services/session/biometricSettings';
import { sameCustomer } from '@/services/session/currentCustomer';
import { sessionExpiryBus } from '@/services/session/sessionExpiryBus';
import { userTokenStore } from '@/services/session/userTokenStore';
import { printError } from '@/utils/printError';

async function canAskForBiometrics(): Promise<boolean> {
  if (!(await biometricSettings.isEnabled())) return false;
  if (!(await readSensor()).available) return false;
  return (await biometricCredentials.read()) !== undefined;
}

/** Replaces the expired token through a biometric login. */
async function renew(): Promise<boolean> {
  if (await automaticBiometricPrompt.joinAutomaticBiometricPrompt()) return true;
  setUserToken('');
  await userTokenStore.removeToken();
  if (!(await canAskForBiometrics())) return false;

  const sensor = await biometricSettings.preferredSensor();
  const means = sensor === 'FaceID' ? 'o FaceID' : 'sua digital';
  const message = `Sua sessão expirou. Use ${means} para continuar`;
  return automaticBiometricPrompt.startAutomaticBiometricPrompt(() => logInByBiometrics(message));
}

let isRunning = false;

/**
 * Renews the expired session, or logs out and opens the login screen. Requests are waiting for the
 * outcome, so it is emitted on every path.
 */
export async function handleSessionExpired(): Promise<void> {
  if (isRunning) return;
  isRunning = true;
  const isSameCustomer = sameCustomer();
  let isRenewed = false;
  try {
    isRenewed = await renew();
  } catch (error) {
    printError('Erro no handleSessionExpired:', error);
  }
  // The customer may have logged in by password meanwhile.
  if (isSameCustomer() && (await userTokenStore.getToken())) isRenewed = true;
  // After a logout during the renewal, the session may already be another customer's.
  const mustLogOut = !isRenewed && isSameCustomer();
  try {
    if (mustLogOut) await handleLogout(false);
  } finally {
    isRunning = false;
    if (isRenewed) sessionExpiryBus.emitSessionRenewed();
    else sessionExpiryBus.emitSessionRenewalFailed();
  }
  if (isRenewed) await syncQueuedMarketingProfile();
  else if (mustLogOut) navigate('loginStack', { screen: 'login' });
}
