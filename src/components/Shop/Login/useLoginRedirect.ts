import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { useLogin } from '@/contexts/Login/loginSession';
import type { AppNavigation } from '@/navigation/params';
import { userTokenStore } from '@/services/session/userTokenStore';

/**
 * Opens the login when a guest focuses the screen. A guest who comes back from that login stays on
 * the screen: another redirect would make the login impossible to leave.
 */
export function useLoginRedirect(navigation: AppNavigation, backTo: string): void {
  const isGuest = useLogin(({ userToken, isLogged }) => !userToken && !isLogged);
  const isReturning = useRef(false);

  useFocusEffect(
    useCallback(() => {
      const shouldStay = !isGuest || isReturning.current;
      isReturning.current = false;
      if (shouldStay) return;
      // At start-up the stored token has not reached the session yet.
      void userTokenStore
        .getToken()
        .catch(() => null)
        .then((token) => {
          if (token || !navigation.isFocused()) return;
          isReturning.current = true;
          navigation.navigate('loginStack', { screen: 'login', params: { backTo } });
        });
    }, [isGuest, navigation, backTo]),
  );
}
