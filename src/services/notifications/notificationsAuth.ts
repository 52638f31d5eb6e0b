import { appAccount } from '../session/appAccount';
import { appTokenStore } from '../session/appTokenStore';
import { customerKey } from '../session/currentCustomer';
import { storedCustomer } from '../session/customerStore';
import { userTokenStore } from '../session/userTokenStore';
import { bearer } from '../http/bearerToken';

export interface Identity {
  userLogin?: string;
  userDataEmail?: string | null;
}

export const NOTIFICATIONS_TIMEOUT_MS = 15_000;

/** The customer's e-mail in lower case, or null while no customer token is stored. */
export async function resolveNotificationEmail(identity: Identity = {}): Promise<string | null> {
  if (!(await userTokenStore.getToken())) return null;
  // Not the e-mail of the stored credentials, which can be a former customer's.
  const email =
    identity.userLogin?.trim() || identity.userDataEmail?.trim() || (await storedCustomer());
  return customerKey(email) || null;
}

/**
 * The app token's header. The notification clients never resend after a 401, so a missing or
 * expired token is replaced first. Without a token the request goes out without the header.
 */
export async function ensureNotificationsApiAuth(): Promise<{ Authorization?: string }> {
  await appAccount.handleAuth();
  const token = await appTokenStore.getAuthToken();
  return token ? { Authorization: bearer(token) } : {};
}
