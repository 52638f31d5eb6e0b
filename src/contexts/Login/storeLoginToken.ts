import { handleLogout } from './handleLogout';
import {
  customerKey,
  endGuestSession,
  useCurrentCustomer,
} from '@/services/session/currentCustomer';
import { claimStoredEntries, storedCustomer } from '@/services/session/customerStore';
import { CustomerLeftError } from '@/services/http/customerRequest';
import { sessionExpiryBus } from '@/services/session/sessionExpiryBus';
import { userTokenStore } from '@/services/session/userTokenStore';

/**
 * Every login stores its token through this, never through `userTokenStore.saveToken`. It first ends
 * the session of whoever else is logged in: that customer's pending requests must not be sent with
 * the new token.
 *
 * Pass the `sameCustomer()` from before the login's request: a slow response rejects when another
 * customer has logged in since.
 */
export async function storeLoginToken(
  email: string,
  token: string,
  isSameCustomer: () => boolean,
): Promise<void> {
  const former = await storedCustomer();
  if (former && former !== customerKey(email)) {
    if (!isSameCustomer()) throw new CustomerLeftError();
    await handleLogout(false);
  } else if (!useCurrentCustomer.getState() && !sessionExpiryBus.isHandlingSessionExpired()) {
    // Also drops the requests of a stored token whose owner is not known. A renewal keeps them.
    endGuestSession();
  }
  await claimStoredEntries(email);
  await userTokenStore.saveToken(token, email);
}
