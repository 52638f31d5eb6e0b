import { useEffect, type ReactNode } from 'react';
import { refetchAllAddresses } from './addresses';
import { checkLogin } from './checkLogin';
import { fetchUserDataObj } from './customerRecord';
import { resetLoginStore, useLogin, useLoginSession } from './loginSession';
import { SESSION_RENEWED_EVENT, sessionExpiryBus } from '@/services/session/sessionExpiryBus';
import { sessionStart } from '@/services/session/sessionStart';
import { userTokenStore } from '@/services/session/userTokenStore';
import { events } from '@/utils/events';

export async function restoreStoredToken(): Promise<void> {
  const userToken = await userTokenStore.getToken().catch(() => null);
  // Not `setUserToken`: this is no login, so it must not release the biometric prompt lock.
  if (userToken) useLoginSession.setState({ userToken });
}

/** Loads the session in steps: token, e-mail, customer record, addresses. */
export function LoginProvider({ children }: { children: ReactNode }) {
  const userData = useLogin((session) => session.userData);
  const userLogin = useLogin((session) => session.userLogin);
  const userToken = useLogin((session) => session.userToken);

  useEffect(() => {
    restoreStoredToken();
    return resetLoginStore;
  }, []);

  useEffect(() => {
    if (userToken) checkLogin();
  }, [userToken]);

  useEffect(() => {
    if (userLogin) fetchUserDataObj(userLogin);
  }, [userLogin]);

  useEffect(() => {
    refetchAllAddresses();
  }, [userData]);

  useEffect(() => {
    if (!userLogin || !userToken) return;
    if (!sessionExpiryBus.isHandlingSessionExpired()) return sessionStart.run(userLogin);
    // The renewal has cleared the session's data, so it is loaded again when the renewal ends.
    return events.on(SESSION_RENEWED_EVENT, () => sessionStart.run(userLogin));
  }, [userLogin, userToken]);

  return children;
}
