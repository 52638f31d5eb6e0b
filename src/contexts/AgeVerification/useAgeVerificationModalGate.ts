import { useEffect } from 'react';
import { useAgeVerification } from './AgeVerificationContext';
import { useSettledFlag } from './useSettledFlag';

/**
 * Whether a dialog that is `wanted` may be on screen now. It never stands there together with an
 * age dialog: whoever comes second waits until the other has gone.
 *
 *   const isVisible = useAgeVerificationModalGate(isOpen);
 */
export function useAgeVerificationModalGate(wanted: boolean): boolean {
  const { isDialogVisible, registerBlockingModal } = useAgeVerification();
  const isHandoffDone = useSettledFlag(!isDialogVisible);
  const isOpen = wanted && isHandoffDone;

  useEffect(() => (isOpen ? registerBlockingModal() : undefined), [isOpen, registerBlockingModal]);
  return isOpen;
}
