import { useEffect } from 'react';
import { registerBlockingModal, useAgeVerification } from './AgeVerificationContext';
import { useSettledFlag } from './useSettledFlag';
import { useIsInFront } from '@/components/Shared/useIsInFront';

/**
 * Whether a `wanted` modal may show now: its screen is focused and no age dialog is visible. While
 * it shows, the age dialogs wait.
 *
 *   const isVisible = useAgeVerificationModalGate(isOpen);
 */
export function useAgeVerificationModalGate(wanted: boolean): boolean {
  const isHandoffDone = useSettledFlag(useAgeVerification((state) => !state.isDialogVisible));
  const isOpen = useIsInFront() && wanted && isHandoffDone;

  useEffect(() => {
    // An age dialog that became visible in the same commit has precedence.
    if (isOpen && !useAgeVerification.getState().isDialogVisible) return registerBlockingModal();
  }, [isOpen]);
  return isOpen;
}
