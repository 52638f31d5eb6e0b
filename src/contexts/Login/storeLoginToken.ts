import { forgetTicketsOfOthers, handleLogout } from './handleLogout';
import {
  endCustomerSession,
  isOtherCustomer,
  useCurrentCustomer,
} from '@/services/session/currentCustomer';
import { sessionExpiryBus } from '@/services/session/sessionExpiryBus';
import { userTokenStore } from '@/services/session/userTokenStore';

/**
 * Ends the session of whoever else is logged in. It must happen before the new token is stored, or
 * that customer's pending requests would be sent with it.
 */
export async function endSessionOfOthers(email: string): Promise<void> {
  if (isOtherCustomer(email)) return handleLogout(false);
  // The owner of a stored token may not be known yet. Only a renewal continues such a session.
  const isKnown = useCurrentCustomer.getState() !== '';
  if (!isKnown && !sessionExpiryBus.isHandlingSessionExpired()) endCustomerSession();
}

/** Every login stores its token through this, never through `userTokenStore.saveToken`. */
export async function storeLoginToken(email: string, token: string): Promise<void> {
  await endSessionOfOthers(email);
  await forgetTicketsOfOthers(email);
  await userTokenStore.saveToken(token);
}
