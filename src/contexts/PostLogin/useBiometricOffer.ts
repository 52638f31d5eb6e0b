import { useState } from 'react';
import { useAgeVerificationModalGate } from '@/contexts/AgeVerification/useAgeVerificationModalGate';
import { useBiometric } from '@/contexts/Login/useBiometric';
import { showSnackbar } from '@/platform/snackbar';
import { clock } from '@/utils/clock';

export const NO_SENSOR_MESSAGE =
  'Autenticação por biometria facial ou digital não está disponível neste dispositivo.';

/** How long the offer stays after the message that the device has no sensor. */
const NO_SENSOR_MS = 2000;

interface Options {
  /** While false, a raised offer stays hidden. */
  canShow: boolean;
  /** Passed to `useBiometric`. */
  autoLogin?: boolean;
  /** Called after either answer, and after the biometric prompt that "Sim" opens. */
  onAnswered?(): void;
}

/** The state and answers of `BiometricModal`. Each screen decides when to `raise` it. */
export function useBiometricOffer({ canShow, autoLogin = true, onAnswered }: Options) {
  const { availableBiometry, enableBiometric } = useBiometric({ autoLogin });
  const [isRaised, setIsRaised] = useState(false);
  const visible = useAgeVerificationModalGate(isRaised && canShow);

  return {
    isRaised,
    raise: () => setIsRaised(true),
    visible,

    onCancel(): void {
      setIsRaised(false);
      onAnswered?.();
    },

    async onConfirm(): Promise<void> {
      if (availableBiometry) {
        setIsRaised(false);
        await enableBiometric();
      } else {
        showSnackbar({ text: NO_SENSOR_MESSAGE });
        clock.after(NO_SENSOR_MS, () => setIsRaised(false));
      }
      onAnswered?.();
    },
  };
}
