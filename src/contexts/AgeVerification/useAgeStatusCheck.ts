/*
 * Watches the customer of the login session and lets one effect either fetch an absent status or
 * raise the dialog for a pending one. A fetched status goes into the session, which changes
 * `isUnknown` and runs the effect again. The `login` ref outlives these runs and keeps each step
 * to once per login.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  type AgeDialog,
  closeAgeDialog,
  currentRecord,
  raiseAgeDialog,
  refreshBlock,
} from './AgeVerificationContext';
import { useIsSplashFinished } from '@/contexts/AppStartup/AppStartupContext';
import { updateUserData, useLoginSession } from '@/contexts/Login/loginSession';
import { getAgeVerificationStatus } from '@/services/customers/ageVerification';
import { userTokenStore } from '@/services/session/userTokenStore';
import { isAgeVerificationPending, isUnderageUser } from '@/utils/ageRules';

/** What has been done since the customer logged in. */
interface LoginChecks {
  email: string;
  isRestored: Promise<boolean>;
  isFetched: boolean;
  isRaised: boolean;
}

/** Once per login: fetches a missing verification status and raises the dialog that it calls for. */
export function useAgeStatusCheck(): void {
  const customer = useLoginSession((session) => session.userData) || {};
  const { email, isCorporate, ageVerificationStatus: status } = customer;
  const isPending = !isCorporate && isAgeVerificationPending(status);
  const isUnknown = !isCorporate && !status;
  const login = useRef<LoginChecks>(null);

  // A browser has no splash, so there only the token tells a restored session from a new login.
  const isSplashFinished = useIsSplashFinished();
  // Read once, at the first render, so that a later login cannot change what the comparison below
  // uses.
  const [tokenAtStart] = useState(() => userTokenStore.getToken().catch(() => null));
  const isRestoredSession = useEffectEvent(
    async () => !isSplashFinished || useLoginSession.getState().userToken === (await tokenAtStart),
  );

  // The cleanup runs when the email changes and at unmount, so no dialog passes on to the next
  // customer.
  useEffect(() => closeAgeDialog, [email]);

  useEffect(() => {
    if (!email) {
      login.current = null;
      return;
    }
    if (login.current?.email !== email) {
      login.current = { email, isRestored: isRestoredSession(), isFetched: false, isRaised: false };
    }
    const checks = login.current;
    let isSuperseded = false;

    async function raise(dialog: AgeDialog): Promise<void> {
      const waitForHome = await checks.isRestored;
      // Compares the record instead of `isSuperseded`: storing the 'verified' status runs the
      // effect again and supersedes this run, yet the underage notice must still appear. A logout
      // or another login replaces the record and drops the dialog.
      if (login.current === checks) raiseAgeDialog(dialog, waitForHome);
    }

    async function fetchStatus(): Promise<void> {
      const answer = await getAgeVerificationStatus();
      if (isSuperseded) return;
      if (answer.status === 'mismatch' || answer.status === 'blocked') {
        updateUserData({ ageVerificationStatus: answer.status });
      } else if (answer.status === 'verified') {
        const { status: ageVerificationStatus, ageAdultSince } = answer;
        updateUserData({ ageVerificationStatus, ageAdultSince });
        if (isUnderageUser(currentRecord())) await raise('underageNotice');
      }
    }

    async function raiseDivergence(): Promise<void> {
      await refreshBlock(() => !isSuperseded);
      if (!isSuperseded) await raise('divergence');
    }

    if (isPending && !checks.isRaised) {
      // Set before the asynchronous work begins, so a rerun in the meantime does not start it
      // twice.
      checks.isRaised = true;
      void raiseDivergence();
    } else if (isUnknown && !checks.isFetched) {
      checks.isFetched = true;
      void fetchStatus();
    }
    return () => {
      isSuperseded = true;
    };
  }, [email, isPending, isUnknown]);
}
