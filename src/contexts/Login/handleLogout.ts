import { forgetCustomer } from './loginSession';
import { logoutUserInsider } from '@/analytics/marketingBridge';
import { clearSmartlookUser } from '@/analytics/sessionRecording';
import { clearNotifications } from '@/services/notifications/localNotifications';
import { sendLog } from '@/services/sendLog';
import { biometricSettings } from '@/services/session/biometricSettings';
import { invalidateLocalSession } from '@/services/session/invalidateLocalSession';
import { tokenEntry } from '@/services/session/tokenEntry';
import { userTokenStore } from '@/services/session/userTokenStore';

/** Stored ticket data. Listed here because the ticket screens may never have been loaded. */
const TICKET_ENTRIES = [
  '@norvZuvido:protocols',
  '@norvZuvido:protocolsList',
  '@norvZuvido:faleConoscoPrefill',
].map(tokenEntry);

/** Logs a failed step and continues: a storage error must not leave the customer on screen. */
async function attempt<Result>(step: string, work: () => Promise<Result>) {
  try {
    return await work();
  } catch (error) {
    sendLog(error, `Erro ao ${step}`);
    return undefined;
  }
}

/**
 * Logs the customer out. With `manual` false, biometric login stays enabled. With `expiredToken`,
 * it stops as soon as another login has stored its token.
 */
export async function handleLogout(manual = true, expiredToken?: string): Promise<void> {
  const expired = manual ? undefined : expiredToken;
  const isReplaced = async () =>
    expired !== undefined && (await userTokenStore.holdsOtherThan(expired));

  await attempt('encerrar a sessão no logout', () => invalidateLocalSession(expired));
  if (await isReplaced()) return;
  if (manual) await attempt('guardar o logout manual', biometricSettings.turnOffByLogout);

  await logoutUserInsider();
  attempt('limpar usuário do Smartlook', clearSmartlookUser);

  // A login in progress may have stored its token since the first removal.
  if (expired === undefined) await attempt('remover o token no logout', userTokenStore.removeToken);
  if (await isReplaced()) return;

  await attempt('limpar notificações no logout', clearNotifications);
  for (const entry of TICKET_ENTRIES) {
    await attempt('limpar notificações no logout', entry.remove);
  }
  if (await isReplaced()) return;
  forgetCustomer();
}
