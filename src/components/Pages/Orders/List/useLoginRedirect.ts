import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { openLoginForOrders } from '../openLoginForOrders';
import { useLogin } from '@/contexts/Login/loginSession';
import { sessionExpiryBus } from '@/services/session/sessionExpiryBus';
import { userTokenStore } from '@/services/session/userTokenStore';
import { useLoad } from '@/stores/useLoad';

/** The login store also has no token while a stored session is being restored or renewed. */
async function hasNoSession(): Promise<boolean> {
  if (sessionExpiryBus.isHandlingSessionExpired()) {
    await sessionExpiryBus.renewSession().catch(() => {});
  }
  return !(await userTokenStore.getToken().catch(() => null));
}

/** Sends a guest to the login screen. Returns whether the visitor is a guest. */
export function useLoginRedirect(): boolean {
  const isFocused = useIsFocused();
  const hasToken = useLogin(({ userToken }) => userToken !== '');
  const wasRedirected = useRef(false);

  useEffect(() => {
    if (hasToken) wasRedirected.current = false;
  }, [hasToken]);

  const { data: isGuest = false } = useLoad(isFocused && !hasToken && hasNoSession, [], {
    onSuccess(isWithoutSession) {
      if (!isWithoutSession) return;
      // Leaving the login screen returns here. Opening it again would trap the guest.
      wasRedirected.current = !wasRedirected.current;
      if (wasRedirected.current) openLoginForOrders();
    },
  });
  return isGuest;
}
