import { loginAndSetUserInsider } from '@/analytics/marketingBridge';
import { masterDataService } from '@/services/masterData';
import { automaticBiometricPrompt } from '@/services/session/automaticBiometricPrompt';
import { printError } from '@/utils/printError';

/** Tells marketing who has just logged in. Nobody waits for it, and it never fails. */
export async function syncMarketingProfile(email: string): Promise<void> {
  try {
    // Marketing is no reason to ask anybody for his finger.
    const record = await masterDataService.getDocuments(email, { skipSessionRenewal: true });
    if (!record.email || !record.id) return;
    const { id: userId, firstName, lastName, birthDate, isLGPDOptIn } = record;
    const phone = record.phone || record.homePhone;
    const customer = { email: record.email, userId, firstName, lastName, phone, birthDate };
    await loginAndSetUserInsider({ ...customer, isLGPDOptIn });
  } catch (error) {
    printError('Erro ao atualizar Insider após login biométrico:', error);
  }
}

/** The same for the biometric login that has queued its e-mail, once. */
export async function syncQueuedMarketingProfile(): Promise<void> {
  const email = automaticBiometricPrompt.consumeInsiderSyncAfterBiometricLogin();
  if (email) await syncMarketingProfile(email);
}
