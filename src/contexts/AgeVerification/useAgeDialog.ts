import { useCallback, useEffect, useRef, useState } from 'react';
import { useIsSplashFinished } from '@/contexts/AppStartup/AppStartupContext';
import { updateUserData, useLoginSession } from '@/contexts/Login/loginSession';
import { getAgeVerificationStatus } from '@/services/ageVerification';
import {
  isAgeVerificationBlocked,
  isAgeVerificationPending,
  isUnderageUser,
} from '@/utils/ageRules';

/** "divergence" is also the notice that the attempts are used up, while the customer is blocked. */
export type AgeDialog = 'none' | 'divergence' | 'underageNotice';

const customerNow = () => useLoginSession.getState().userData || {};

/** A blocked customer has to wait a day. Only the back end knows whether it is over. */
async function updateBlock(isStillWanted: () => boolean): Promise<void> {
  if (!isAgeVerificationBlocked(customerNow().ageVerificationStatus)) return;
  const { status } = await getAgeVerificationStatus();
  if (status === 'mismatch' && isStillWanted()) updateUserData({ ageVerificationStatus: status });
}

/** What has been done for the customer since he logged in. */
interface LoginSoFar {
  email: string;
  isRestored: boolean;
  isFetched: boolean;
  isRaised: boolean;
}

/** Which age dialog is due: each comes by itself once after a login, or when it is asked for. */
export function useAgeDialog() {
  const isSplashFinished = useIsSplashFinished();
  const customer = useLoginSession((session) => session.userData) || {};
  const { email, isCorporate, ageVerificationStatus: status } = customer;
  const isPending = !isCorporate && isAgeVerificationPending(status);
  const isUnknown = !isCorporate && !status;

  const [dialog, setDialog] = useState<AgeDialog>('none');
  const [waitForHome, setWaitForHome] = useState(true);
  // Whoever comes next has dialogs of his own.
  const [raisedFor, setRaisedFor] = useState(email);
  if (raisedFor !== email) {
    setRaisedFor(email);
    setDialog('none');
  }

  const login = useRef<LoginSoFar>(null);

  useEffect(() => {
    if (!email) {
      login.current = null;
      return;
    }
    if (login.current?.email !== email) {
      // A session that was there before the splash ended is one of the last run.
      login.current = { email, isRestored: !isSplashFinished, isFetched: false, isRaised: false };
    }
    const current = login.current;

    let isOutdated = false;
    const raise = (due: AgeDialog) => {
      setWaitForHome(current.isRestored);
      setDialog(due);
    };

    async function fetchStatus(): Promise<void> {
      const answer = await getAgeVerificationStatus();
      if (isOutdated) return;
      if (answer.status === 'mismatch' || answer.status === 'blocked') {
        updateUserData({ ageVerificationStatus: answer.status });
      } else if (answer.status === 'verified') {
        const { status: ageVerificationStatus, ageAdultSince } = answer;
        updateUserData({ ageVerificationStatus, ageAdultSince });
        if (isUnderageUser(customerNow())) raise('underageNotice');
      }
    }

    async function raiseDivergence(): Promise<void> {
      await updateBlock(() => !isOutdated);
      if (!isOutdated) raise('divergence');
    }

    if (isPending && !current.isRaised) {
      current.isRaised = true;
      void raiseDivergence();
    } else if (isUnknown && !current.isFetched) {
      current.isFetched = true;
      void fetchStatus();
    }
    return () => {
      isOutdated = true;
    };
    // The end of the splash is no news of the customer.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [email, isPending, isUnknown]);

  const openDivergenceModal = useCallback(async () => {
    const asked = customerNow().email;
    const isSameCustomer = () => customerNow().email === asked;
    setWaitForHome(false);
    await updateBlock(isSameCustomer);
    if (isSameCustomer()) setDialog('divergence');
  }, []);

  return { dialog, waitForHome, openDivergenceModal, closeDialog: () => setDialog('none') };
}
