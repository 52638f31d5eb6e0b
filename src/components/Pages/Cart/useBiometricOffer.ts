import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useLocationPermission } from '@/analytics/useLocationPermission';
import { useAgeVerificationModalGate } from '@/contexts/AgeVerification/useAgeVerificationModalGate';
import { useLogin } from '@/contexts/Login/loginSession';
import { useBiometric } from '@/contexts/Login/useBiometric';
import { showSnackbar } from '@/platform/snackbar';
import type { AppNavigation } from '@/navigation/params';
import { biometricSettings } from '@/services/session/biometricSettings';

/** Between the question for the location and this one. */
const PAUSE_MS = 500;
/** Time to read why nothing happened. */
const NO_SENSOR_MS = 2000;

/** Offers login by finger or face, once, to whoever has just logged in over the cart. */
export function useBiometricOffer(
  navigation: AppNavigation,
  justLoggedIn: boolean,
  hasLines: boolean,
) {
  const isLogged = useLogin((session) => session.isLogged);
  const { availableBiometry, enableBiometric } = useBiometric();
  const { requestLocationPermission } = useLocationPermission();
  const [isWanted, setIsWanted] = useState(false);
  const visible = useAgeVerificationModalGate(isWanted && hasLines);
  const wasMade = useRef(false);

  /** Whether the offer is due. */
  const prepare = useEffectEvent(async () => {
    const isEnabled = await biometricSettings.isEnabled().catch(() => false);
    if (!isEnabled) {
      await requestLocationPermission();
      await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
    }
    // Coming back to the cart later is no new login.
    navigation.setParams({ justLoggedIn: false });
    return !isEnabled;
  });

  useEffect(() => {
    if (!isLogged || !justLoggedIn || wasMade.current) return;
    wasMade.current = true;
    void prepare().then((isDue) => {
      wasMade.current = isDue;
      setIsWanted(isDue);
    });
  }, [isLogged, justLoggedIn]);

  const close = () => setIsWanted(false);

  return {
    visible,
    onCancel: close,

    onConfirm(): void {
      if (availableBiometry) {
        close();
        void enableBiometric();
        return;
      }
      showSnackbar({
        text: 'Autenticação por biometria facial ou digital não está disponível neste dispositivo.',
      });
      setTimeout(close, NO_SENSOR_MS);
    },
  };
}
