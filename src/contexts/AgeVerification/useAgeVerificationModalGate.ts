import { useLayoutEffect } from 'react';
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

  useLayoutEffect(() => (isOpen ? registerBlockingModal() : undefined), [isOpen]);
  return isOpen;
}
