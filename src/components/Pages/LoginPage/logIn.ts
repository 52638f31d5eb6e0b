/*
 * Runs a password login from opening the session to remembering the credentials. The awaited steps
 * depend on each other and run in turn, while the push and tracking calls marked `void` run
 * alongside without delaying them.
 */
import { EVENT_LOGIN, trackEvent } from '@/analytics/attributionBridge';
import { logLoginSuccess } from '@/analytics/customAnalyticsEvents';
import { loginAndSetUserInsider } from '@/analytics/marketingBridge';
import { setLogin } from '@/contexts/Login/loginSession';
import {
  keepCredentials,
  loadCustomer,
  openSession,
  registerPushToken,
} from '@/contexts/Login/passwordLogin';
import { notifications } from '@/platform/notifications';
import type { CustomerRecord } from '@/services/customers/masterData';
import type { Credentials } from '@/services/session/biometricCredentials';
import { biometricSettings } from '@/services/session/biometricSettings';
import { printError } from '@/utils/printError';

/** Never rejects, and the login does not wait for it: push may be unavailable on this device. */
async function preparePushMessages(): Promise<void> {
  try {
    console.info('Permissão de notificações:', await notifications.askPermission());
  } catch (error) {
    printError('Error requesting push notification permissions:', error);
  }
  // Requested whatever the answer to the permission was, since that answer is only logged.
  await notifications.token();
}

async function identifyForMarketing({ id, email, phone, homePhone, ...record }: CustomerRecord) {
  // Without both an email and an id the customer is not identified at all.
  if (!email || !id) return;
  const { firstName, lastName, birthDate, isLGPDOptIn } = record;
  // `||` rather than `??`, so an empty `phone` also falls back to `homePhone`.
  const customer = { email, userId: id, firstName, lastName, phone: phone || homePhone };
  await loginAndSetUserInsider({ ...customer, birthDate, isLGPDOptIn });
}

export async function logIn(credentials: Credentials): Promise<void> {
  void preparePushMessages();
  // When this or `loadCustomer` rejects, nothing below runs: a failed login is neither tracked nor
  // are its credentials kept.
  await openSession(credentials);
  const { login, record } = await loadCustomer();
  void registerPushToken(record);
  trackEvent(EVENT_LOGIN);
  void logLoginSuccess('email');
  setLogin(login);
  await identifyForMarketing(record);
  await keepCredentials(credentials);
  await biometricSettings.forgetManualLogout();
}
