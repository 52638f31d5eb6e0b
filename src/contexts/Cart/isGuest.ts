import { sessionExpiryBus } from '@/services/session/sessionExpiryBus';
import { userTokenStore } from '@/services/session/userTokenStore';

/**
 * Whether no customer's token is stored. A renewal removes the token before it gets a new one, so
 * this waits for its outcome. A customer whose session check failed keeps the token and is no guest.
 */
export async function isGuest(): Promise<boolean> {
  if (sessionExpiryBus.isHandlingSessionExpired()) {
    await sessionExpiryBus.waitForSessionRenewal().catch(() => undefined);
  }
  const token = await userTokenStore.getToken();
  return sessionExpiryBus.isHandlingSessionExpired() ? isGuest() : !token;
}
