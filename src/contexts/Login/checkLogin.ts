import { retryFailedRecordLoad } from './customerRecord';
import { handleLogout } from './handleLogout';
import { setLogin, useLoginSession, whileLoading } from './loginSession';
import { masterDataService } from '@/services/customers/masterData';
import { useCurrentCustomer } from '@/services/session/currentCustomer';
import { sessionExpiryBus } from '@/services/session/sessionExpiryBus';
import { userTokenStore } from '@/services/session/userTokenStore';

/**
 * Resolves to the e-mail that the platform knows for the stored token, or undefined without a live
 * session. Waits for a renewal in progress. A failed request logs nobody out. Never rejects.
 */
export const checkLogin = (): Promise<string | undefined> =>
  whileLoading(async () => {
    try {
      return await askWhoIsLoggedIn();
    } catch {
      const { userToken, userData } = useLoginSession.getState();
      if (userToken && !userData) useLoginSession.setState({ hasLoadFailed: true });
      return undefined;
    }
  });

async function askWhoIsLoggedIn(): Promise<string | undefined> {
  const token = await userTokenStore.getToken();
  if (sessionExpiryBus.isHandlingSessionExpired()) return askAfterRenewal();
  if (!token) return undefined;

  const { user } = await masterDataService.getUserLogged();
  // After a logout, a login or a renewal, the response is about a token that is no longer stored.
  if ((await userTokenStore.getToken()) !== token) return askWhoIsLoggedIn();
  if (user) {
    // Before `setLogin`, which makes LoginProvider load the record of a new login.
    retryFailedRecordLoad();
    setLogin(user);
    void userTokenStore.nameOwner(token, user).catch(() => undefined);
    return user;
  }
  // A session that expires while in use is treated like a 401: biometric prompt or login screen.
  if (useCurrentCustomer.getState()) return askAfterRenewal();
  // A token left by an earlier run is dropped silently.
  await handleLogout(false, token);
  return undefined;
}

const askAfterRenewal = () => sessionExpiryBus.renewSession().then(askWhoIsLoggedIn);
