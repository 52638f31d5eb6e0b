import { useEffect, type ReactNode } from 'react';
import { refetchAllAddresses } from './addresses';
import { checkLogin } from './checkLogin';
import { fetchUserDataObj } from './customerRecord';
import { resetLoginStore, useLogin, useLoginSession } from './loginSession';
import { sessionExpiryBus } from '@/services/session/sessionExpiryBus';
import { sessionStart } from '@/services/session/sessionStart';
import { userTokenStore } from '@/services/session/userTokenStore';

async function takeUpStoredToken(): Promise<void> {
  const userToken = await userTokenStore.getToken().catch(() => null);
  // Nobody has logged in by this: a refused biometric prompt stays refused.
  if (userToken) useLoginSession.setState({ userToken });
}

/** Keeps the session in step: a token leads to its e-mail, that to the record, that to addresses. */
export function LoginProvider({ children }: { children: ReactNode }) {
  const userData = useLogin((session) => session.userData);
  const userLogin = useLogin((session) => session.userLogin);
  const userToken = useLogin((session) => session.userToken);

  useEffect(() => {
    takeUpStoredToken();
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
    const isLoggedIn = userLogin && userToken;
    if (isLoggedIn && !sessionExpiryBus.isHandlingSessionExpired()) sessionStart.run(userLogin);
  }, [userLogin, userToken]);

  return children;
}
