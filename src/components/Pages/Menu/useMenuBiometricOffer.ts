import { useEffect, useEffectEvent, useRef } from 'react';
import { useLocationPermission } from '@/contexts/PostLogin/useLocationPermission';
import { useLogin } from '@/contexts/Login/loginSession';
import { useBiometricOffer } from '@/contexts/PostLogin/useBiometricOffer';
import type { AppNavigation } from '@/navigation/params';
import { biometricSettings } from '@/services/session/biometricSettings';
import { wait } from '@/utils/time';

const PAUSE_AFTER_PERMISSION_MS = 500;
const PAUSE_AFTER_RECORD_MS = 200;

/**
 * Offers biometric login once per login that returns to the menu. The location permission is
 * requested first, except when the customer's record appears while the menu is already open.
 */
export function useMenuBiometricOffer(navigation: AppNavigation<'menu'>, justLoggedIn: boolean) {
  const isLogged = useLogin((session) => session.isLogged);
  const { requestLocationPermission } = useLocationPermission();
  const { raise, visible, onConfirm, onCancel } = useBiometricOffer({ canShow: isLogged });
  const wasLogged = useRef(false);

  const offer = useEffectEvent(async (asksLocation: boolean) => {
    if (!(await biometricSettings.isEnabled().catch(() => false))) {
      if (asksLocation) await requestLocationPermission();
      await wait(asksLocation ? PAUSE_AFTER_PERMISSION_MS : PAUSE_AFTER_RECORD_MS);
      raise();
    }
    // Otherwise returning to the menu would count as another login.
    navigation.setParams({ justLoggedIn: false });
  });

  useEffect(() => {
    if (isLogged && justLoggedIn) void offer(wasLogged.current || !navigation.isFocused());
    wasLogged.current = isLogged;
  }, [isLogged, justLoggedIn, navigation]);

  return { visible, onConfirm, onCancel };
}
