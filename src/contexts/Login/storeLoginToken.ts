import { handleLogout } from './handleLogout';
import {
  customerKey,
  endGuestSession,
  type SessionChange,
  useCurrentCustomer,
} from '@/services/session/currentCustomer';
import { claimStoredEntries, storedCustomer } from '@/services/session/customerStore';
import { CustomerLeftError } from '@/services/http/customerRequest';
import { sessionExpiryBus } from '@/services/session/sessionExpiryBus';
import { userTokenStore } from '@/services/session/userTokenStore';
import { serialQueue } from '@/utils/serialQueue';

const enqueue = serialQueue();

/**
 * Every login stores its token through this, never through `userTokenStore.saveToken`. It first ends
 * the session of whoever else is logged in: that customer's pending requests must not be sent with
 * the new token.
 *
 * Pass the `beginSessionChange()` from before the login's request. Rejects when it is outdated.
 */
export const storeLoginToken = (
  email: string,
  token: string,
  login: SessionChange,
): Promise<void> =>
  enqueue(async () => {
    if (login.isOutdated()) throw new CustomerLeftError();
    login.takeEffect();
    const former = await storedCustomer();
    if (former && former !== customerKey(email)) {
      await handleLogout(false);
    } else if (!useCurrentCustomer.getState() && !sessionExpiryBus.isHandlingSessionExpired()) {
      // Also drops the requests of a stored token whose owner is not known. A renewal keeps them.
      endGuestSession();
    }
    await claimStoredEntries(email);
    await userTokenStore.saveToken(token, email);
  });
