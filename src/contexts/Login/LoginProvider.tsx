import { createContext, useContext, useEffect, useMemo, type ReactNode } from 'react';
import { deleteAddress, refetchAllAddresses, updateAddress } from './addresses';
import { checkLogin } from './checkLogin';
import { getUserCheckout, saveUserDataFromCheckout } from './checkoutProfile';
import { fetchUserDataObj } from './customerRecord';
import { handleLogout } from './handleLogout';
import {
  forgetCustomer,
  setIdProtocolDetails,
  setLogin,
  setShippingAddress,
  setUserToken,
  updateUserData,
  useLoginSession,
  type LoginSession,
} from './loginSession';
import { masterDataService } from '@/services/masterData';
import { handleLogin } from '@/services/session/handleLogin';
import { portalTokens } from '@/services/session/portalTokens';
import { sessionExpiryBus } from '@/services/session/sessionExpiryBus';
import { sessionStart } from '@/services/session/sessionStart';
import { userTokenStore } from '@/services/session/userTokenStore';

const operations = {
  handleLogin,
  handleLogout,
  checkLogin,
  setLogin,
  setUserToken,
  updateUserData,
  updateAddress,
  deleteAddress,
  refetchAllAddresses,
  setShippingAddress,
  setIdProtocolDetails,
  ...portalTokens,
  getUserCheckout,
  saveUserDataFromCheckout,
  hasDocumentRegisteredCPF: masterDataService.hasDocumentByCPF,
};

export type LoginContextValue = LoginSession & { isLogged: boolean } & typeof operations;

const LoginContext = createContext({} as LoginContextValue);

/** Who is logged in, and everything that a screen can do about it. */
export const useLogin = () => useContext(LoginContext);

async function takeUpStoredToken(): Promise<void> {
  const userToken = await userTokenStore.getToken().catch(() => null);
  // Nobody has logged in by this: a refused biometric prompt stays refused.
  if (userToken) useLoginSession.setState({ userToken });
}

/** Keeps the session in step: a token leads to its e-mail, that to the record, that to addresses. */
export function LoginProvider({ children }: { children: ReactNode }) {
  const session = useLoginSession();
  const { userData, userLogin, userToken } = session;

  useEffect(() => {
    takeUpStoredToken();
    return forgetCustomer;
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

  const value = useMemo(
    () => ({ ...session, isLogged: session.userData !== '', ...operations }),
    [session],
  );
  return <LoginContext.Provider value={value}>{children}</LoginContext.Provider>;
}
