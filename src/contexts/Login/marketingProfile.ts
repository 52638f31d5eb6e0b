import { loginAndSetUserInsider } from '@/analytics/marketingBridge';
import { masterDataService } from '@/services/customers/masterData';
import { automaticBiometricPrompt } from '@/services/session/automaticBiometricPrompt';
import { printError } from '@/utils/printError';

/** Sends the customer's profile to the marketing SDK. Never rejects. */
export async function syncMarketingProfile(email: string): Promise<void> {
  try {
    // A marketing sync must not trigger a biometric prompt.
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

/** Syncs the profile that a biometric login has queued, if any. */
export async function syncQueuedMarketingProfile(): Promise<void> {
  const email = automaticBiometricPrompt.consumeInsiderSyncAfterBiometricLogin();
  if (email) await syncMarketingProfile(email);
}
