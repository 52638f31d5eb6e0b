import { useEffect, useEffectEvent, useState } from 'react';
import { useAgeVerificationModalGate } from '@/contexts/AgeVerification/useAgeVerificationModalGate';
import { useBiometric } from '@/contexts/Login/useBiometric';

interface Options {
  /** While false, a raised offer stays hidden. */
  canShow: boolean;
  /** Passed to `useBiometric`. */
  autoLogin?: boolean;
  /** Called after either answer, and after the biometric prompt that "Sim" opens. */
  onAnswered?(): void;
}

/**
 * The state and answers of `BiometricModal`. Each screen decides when to `raise` it. On a device that
 * can't do it, such as a browser, a raised offer is never shown and counts as answered.
 */
export function useBiometricOffer({ canShow, autoLogin = true, onAnswered }: Options) {
  const { availableBiometry, enableBiometric } = useBiometric({ autoLogin });
  const [isRaised, setIsRaised] = useState(false);
  const visible = useAgeVerificationModalGate(isRaised && canShow && Boolean(availableBiometry));

  // Counts the offers that were skipped, so that each one calls `onAnswered`.
  const [skipped, setSkipped] = useState(0);
  if (isRaised && canShow && availableBiometry === null) {
    setIsRaised(false);
    setSkipped(skipped + 1);
  }
  const answer = useEffectEvent(() => onAnswered?.());
  useEffect(() => {
    if (skipped) answer();
  }, [skipped]);

  return {
    isRaised,
    raise: () => setIsRaised(true),
    visible,

    onCancel(): void {
      setIsRaised(false);
      onAnswered?.();
    },

    async onConfirm(): Promise<void> {
      setIsRaised(false);
      await enableBiometric();
      onAnswered?.();
    },
  };
}
