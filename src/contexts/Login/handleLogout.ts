import { forgetCustomer } from './loginSession';
import { logoutUserInsider } from '@/analytics/marketingBridge';
import { clearSmartlookUser } from '@/analytics/sessionRecording';
import { sendLog } from '@/services/sendLog';
import { biometricSettings } from '@/services/session/biometricSettings';
import { invalidateLocalSession } from '@/services/session/invalidateLocalSession';
import { tokenEntry } from '@/services/session/tokenEntry';
import { userTokenStore } from '@/services/session/userTokenStore';

/** What the customer's tickets leave on the phone, whether or not their screens were opened. */
const TICKET_ENTRIES = [
  '@norvZuvido:notifications',
  '@norvZuvido:protocols',
  '@norvZuvido:protocolsList',
  '@norvZuvido:faleConoscoPrefill',
].map(tokenEntry);

/** A phone that can't write must still forget the customer on its screens. */
async function attempt<Result>(step: string, work: () => Promise<Result>) {
  try {
    return await work();
  } catch (error) {
    sendLog(error, `Erro ao ${step}`);
    return undefined;
  }
}

/**
 * The customer leaves: by his own hand, or quietly (`manual` false) with biometric login left on.
 * Given the token that has expired, only while no other login has taken its place.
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

  // A login that was being stored when the logout began has come in since.
  if (expired === undefined) await attempt('remover o token no logout', userTokenStore.removeToken);
  if (await isReplaced()) return;

  for (const entry of TICKET_ENTRIES) {
    await attempt('limpar notificações no logout', entry.remove);
  }
  if (await isReplaced()) return;
  forgetCustomer();
}
