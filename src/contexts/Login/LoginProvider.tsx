import { useEffect, useRef, type ReactNode } from 'react';
import { refetchAllAddresses } from './addresses';
import { checkLogin } from './checkLogin';
import { fetchUserDataObj } from './customerRecord';
import { resetLoginStore, useLogin, useLoginSession } from './loginSession';
import { SESSION_RENEWED_EVENT, sessionExpiryBus } from '@/services/session/sessionExpiryBus';
import { sessionStart } from '@/services/session/sessionStart';
import { userTokenStore } from '@/services/session/userTokenStore';
import { clock } from '@/utils/clock';
import { events } from '@/utils/events';

const FIRST_RETRY_MS = 3000;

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

  useRetry();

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

/** Until the record has loaded, every screen treats a customer with a live session as a guest. */
function useRetry(): void {
  const isUnknown = useLogin(({ userToken, userData }) => userToken !== '' && !userData);
  const mustRetry = useLogin(({ hasLoadFailed, isLoading }) => hasLoadFailed && !isLoading);
  const delay = useRef(FIRST_RETRY_MS);

  useEffect(() => {
    if (!isUnknown) delay.current = FIRST_RETRY_MS;
    if (!isUnknown || !mustRetry) return;
    const cancel = clock.after(delay.current, checkLogin);
    delay.current *= 2;
    return cancel;
  }, [isUnknown, mustRetry]);
}
