import { logoutUserInsider } from '@/analytics/marketingBridge';
import { clearSmartlookUser } from '@/analytics/sessionRecording';
import { sendLog } from '@/services/admin/sendLog';
import { biometricSettings } from '@/services/session/biometricSettings';
import { beginSessionChange, forgetCustomer } from '@/services/session/currentCustomer';
import { userTokenStore } from '@/services/session/userTokenStore';
// Registers the removal of the customer's stored entries.
import '@/services/session/customerStore';

/** Logs a failed step and continues: a storage error must not leave the customer on screen. */
async function attempt(step: string, work: () => Promise<unknown>): Promise<void> {
  try {
    await work();
  } catch (error) {
    sendLog(error, `Erro ao ${step}`);
  }
}

/**
 * Logs the customer out. With `manual` false, biometric login stays enabled. With `expiredToken`,
 * nothing happens if another login has stored its token.
 */
export async function handleLogout(manual = true, expiredToken?: string): Promise<void> {
  if (manual) beginSessionChange().takeEffect();
  if (manual || expiredToken === undefined) {
    // The removal is queued at once, so that it can't meet the token of the next login.
    await Promise.all([userTokenStore.removeToken(), forgetCustomer()]);
  } else {
    await userTokenStore.removeTokenIfMatches(expiredToken);
    if (await userTokenStore.holdsOtherThan(expiredToken)) return;
    await forgetCustomer();
  }
  if (manual) await attempt('guardar o logout manual', biometricSettings.turnOffByLogout);

  attempt('limpar usuário do Smartlook', clearSmartlookUser);
  await logoutUserInsider();
}
