import { handleLogout } from './handleLogout';
import {
  customerKey,
  endGuestSession,
  useCurrentCustomer,
} from '@/services/session/currentCustomer';
import { claimStoredEntries, storedCustomer } from '@/services/session/customerStore';
import { sessionExpiryBus } from '@/services/session/sessionExpiryBus';
import { userTokenStore } from '@/services/session/userTokenStore';

/**
 * Every login stores its token through this, never through `userTokenStore.saveToken`. It first ends
 * the session of whoever else is logged in: that customer's pending requests must not be sent with
 * the new token.
 */
export async function storeLoginToken(email: string, token: string): Promise<void> {
  const former = await storedCustomer();
  if (former && former !== customerKey(email)) await handleLogout(false);
  else if (!useCurrentCustomer.getState() && !sessionExpiryBus.isHandlingSessionExpired()) {
    // Also drops the requests of a stored token whose owner is not known. A renewal keeps them.
    endGuestSession();
  }
  await claimStoredEntries(email);
  await userTokenStore.saveToken(token, email);
}
