import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { navigateAfterLogin } from '@/contexts/Login/loginReturn';
import { useLoginSession } from '@/contexts/Login/loginSession';
import { useBiometric } from '@/contexts/Login/useBiometric';
import type { ScreenProps } from '@/navigation/params';
import { biometricSettings } from '@/services/session/biometricSettings';

/**
 * Starts the biometric login, if it is enabled, when a guest focuses the page. A logged-in customer
 * who opens it wants another account, so his session must not take him away again.
 */
export function useBiometricEntrance({ navigation, route: { params } }: ScreenProps<'login'>) {
  const { autoLoginBiometric } = useBiometric();

  useFocusEffect(
    useCallback(() => {
      if (useLoginSession.getState().userData) return;
      let isShown = true;
      async function enter(): Promise<void> {
        if (!(await biometricSettings.allowsAutomaticLogin()) || !isShown) return;
        if ((await autoLoginBiometric()) && isShown) navigateAfterLogin(navigation, params ?? {});
      }
      void enter();
      return () => {
        isShown = false;
      };
    }, [autoLoginBiometric, navigation, params]),
  );
}
