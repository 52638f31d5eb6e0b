import { useEffect, useEffectEvent, useRef } from 'react';
import { useLocationPermission } from '@/contexts/PostLogin/useLocationPermission';
import { useLogin } from '@/contexts/Login/loginSession';
import { useBiometricOffer } from '@/contexts/PostLogin/useBiometricOffer';
import { biometricSettings } from '@/services/session/biometricSettings';
import { wait } from '@/utils/time';

/** The pause between the location permission request and the offer. */
const PAUSE_MS = 500;

/** Offers biometric login after a login on the cart, at most once while the screen is mounted. */
export function useCartBiometricOffer(
  navigation: { setParams(params: { justLoggedIn: boolean }): void },
  justLoggedIn: boolean,
  hasLines: boolean,
) {
  const isLogged = useLogin((session) => session.isLogged);
  const { requestLocationPermission } = useLocationPermission();
  const { raise, visible, onConfirm, onCancel } = useBiometricOffer({ canShow: hasLines });
  const wasOffered = useRef(false);

  const offer = useEffectEvent(async () => {
    wasOffered.current = true;
    if (await biometricSettings.isEnabled().catch(() => false)) {
      wasOffered.current = false;
    } else {
      await requestLocationPermission();
      await wait(PAUSE_MS);
      raise();
    }
    // Otherwise returning to the cart would count as another login.
    navigation.setParams({ justLoggedIn: false });
  });

  useEffect(() => {
    if (isLogged && justLoggedIn && !wasOffered.current) void offer();
  }, [isLogged, justLoggedIn]);

  return { visible, onConfirm, onCancel };
}
