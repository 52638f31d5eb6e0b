import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { navigateAfterLogin } from '@/contexts/Login/loginReturn';
import { useBiometric } from '@/contexts/Login/useBiometric';
import type { ScreenProps } from '@/navigation/params';
import { biometricSettings } from '@/services/session/biometricSettings';

/** Starts the biometric login, if it is enabled, when the page gets the focus. */
export function useBiometricEntrance({ navigation, route: { params } }: ScreenProps<'login'>) {
  const { autoLoginBiometric } = useBiometric();

  useFocusEffect(
    useCallback(() => {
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
