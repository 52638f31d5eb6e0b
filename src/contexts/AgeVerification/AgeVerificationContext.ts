import { create } from 'zustand';
import { updateUserData, useLoginSession } from '@/contexts/Login/loginSession';
import { getAgeVerificationStatus } from '@/services/customers/ageVerification';
import { isAgeVerificationBlocked } from '@/utils/ageRules';

/** "divergence" stands for the attempts-exhausted dialog while the customer is blocked. */
export type AgeDialog = 'none' | 'divergence' | 'underageNotice';

interface AgeVerification {
  /** The age dialog that is waiting or on screen. */
  pendingDialog: AgeDialog;
  /** The pending dialog may first appear only on the home screen. */
  waitForHome: boolean;
  /** The open modals that `useAgeVerificationModalGate` has registered. */
  blockingModalCount: number;
  /** An age dialog is on screen or waits for the splash to end, so gated modals wait. */
  isDialogVisible: boolean;
}

export const useAgeVerification = create<AgeVerification>(() => ({
  pendingDialog: 'none',
  waitForHome: true,
  blockingModalCount: 0,
  isDialogVisible: false,
}));

const { setState } = useAgeVerification;

export const currentRecord = () => useLoginSession.getState().userData || {};

export const raiseAgeDialog = (pendingDialog: AgeDialog, waitForHome: boolean) =>
  setState({ pendingDialog, waitForHome });

export const closeAgeDialog = () => setState({ pendingDialog: 'none' });

export const setIsDialogVisible = (isDialogVisible: boolean) => setState({ isDialogVisible });

/** Counts one more modal as open. Returns the function that releases it. */
export function registerBlockingModal(): () => void {
  const add = (count: number) =>
    setState(({ blockingModalCount }) => ({ blockingModalCount: blockingModalCount + count }));
  add(1);
  return () => add(-1);
}

/** For a blocked customer, asks the back end whether the 24-hour block has ended. */
export async function refreshBlock(isCurrent: () => boolean): Promise<void> {
  if (!isAgeVerificationBlocked(currentRecord().ageVerificationStatus)) return;
  const { status } = await getAgeVerificationStatus();
  if (status === 'mismatch' && isCurrent()) updateUserData({ ageVerificationStatus: status });
}

/** Asks the customer to confirm the CPF and birth date, on whichever screen is in front. */
export async function openDivergenceModal(): Promise<void> {
  const { email } = currentRecord();
  const isSameCustomer = () => currentRecord().email === email;
  setState({ waitForHome: false });
  await refreshBlock(isSameCustomer);
  if (isSameCustomer()) raiseAgeDialog('divergence', false);
}
