import { forgetCustomer } from './loginSession';
import { logoutUserInsider } from '@/analytics/marketingBridge';
import { clearSmartlookUser } from '@/analytics/sessionRecording';
import { keyValueStore } from '@/platform/keyValueStore';
import { clearNotifications } from '@/services/notifications/localNotifications';
import { sendLog } from '@/services/sendLog';
import { biometricSettings } from '@/services/session/biometricSettings';
import { customerKey } from '@/services/session/currentCustomer';
import { invalidateLocalSession } from '@/services/session/invalidateLocalSession';
import { tokenEntry } from '@/services/session/tokenEntry';
import { userTokenStore } from '@/services/session/userTokenStore';

/** Stored ticket data. Listed here because the ticket screens may never have been loaded. */
const TICKET_ENTRIES = [
  '@norvZuvido:protocols',
  '@norvZuvido:protocolsList',
  '@norvZuvido:faleConoscoPrefill',
  // The portal's tokens give access to the same tickets.
  '@norvZuvido:idTokenPontiva',
  '@norvZuvido:refreshTokenPontiva',
].map(tokenEntry);

/** The e-mail of the customer to whom the ticket entries and notifications belong. */
const TICKET_OWNER = '@norvZuvido:protocolsOwner';

/** Logs a failed step and continues: a storage error must not leave the customer on screen. */
async function attempt<Result>(step: string, work: () => Promise<Result>) {
  try {
    return await work();
  } catch (error) {
    sendLog(error, `Erro ao ${step}`);
    return undefined;
  }
}

async function forgetTickets(): Promise<void> {
  const step = 'limpar notificações no logout';
  await attempt(step, clearNotifications);
  for (const entry of TICKET_ENTRIES) await attempt(step, entry.remove);
  await attempt(step, () => keyValueStore.remove(TICKET_OWNER));
}

/**
 * A session can end without a logout (a stale token at start-up, a closed browser tab). Its ticket
 * data is then kept for the same customer, and removed when another one logs in.
 */
export const forgetTicketsOfOthers = (email: string) =>
  attempt('limpar protocolos de outro cliente', async () => {
    const owner = await keyValueStore.get(TICKET_OWNER);
    if (owner && owner !== customerKey(email)) await forgetTickets();
    await keyValueStore.set(TICKET_OWNER, customerKey(email));
  });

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

  await forgetTickets();
  if (await isReplaced()) return;
  forgetCustomer();
}
