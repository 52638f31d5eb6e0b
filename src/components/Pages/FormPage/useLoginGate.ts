import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { resolveLoginStackOriginBack } from '@/contexts/Login/loginReturn';
import { useLogin, useLoginSession } from '@/contexts/Login/loginSession';
import type { AppNavigation } from '@/navigation/params';
import { userTokenStore } from '@/services/session/userTokenStore';
import { useLoad } from '@/stores/useLoad';

/**
 * Returns the customer's token while the screen has the focus. A guest is sent to the login once per
 * visit, and to the home after coming back without logging in.
 */
export function useLoginGate(navigation: AppNavigation): string {
  const isFocused = useIsFocused();
  const userToken = useLogin((session) => session.userToken);
  const hasOpenedLogin = useRef(false);

  // The login opens over the tabs, so a visit ends only when another tab is chosen.
  useEffect(() => {
    if (userToken) hasOpenedLogin.current = false;
    return navigation.getParent()?.addListener('state', ({ data: { state } }) => {
      if (state.routes[state.index]?.name !== 'formStack') hasOpenedLogin.current = false;
    });
  }, [navigation, userToken]);

  function turnAway() {
    if (useLoginSession.getState().userToken) return;
    if (hasOpenedLogin.current) return navigation.navigate('home');
    hasOpenedLogin.current = true;
    const back = resolveLoginStackOriginBack(navigation);
    navigation.navigate('loginStack', { screen: 'login', params: { back } });
  }

  // After a reload the stored session may not be restored yet. This read queues behind that one.
  useLoad(isFocused && !userToken && userTokenStore.getToken, [], {
    onSuccess: turnAway,
    onError: turnAway,
  });

  return isFocused ? userToken : '';
}
