import { type ReactNode, useLayoutEffect, useState } from 'react';
import { closeAgeDialog, setIsDialogVisible, useAgeVerification } from './AgeVerificationContext';
import { navigateToAgeVerification } from './navigateToAgeVerification';
import { useAgeStatusCheck } from './useAgeStatusCheck';
import { useHomeScreenVisible } from './useHomeScreenVisible';
import { useSettledFlag } from './useSettledFlag';
import { useIsSplashFinished } from '@/contexts/AppStartup/AppStartupContext';
import { useLogin } from '@/contexts/Login/loginSession';
import { useLoad } from '@/stores/useLoad';
import { isAgeVerificationBlocked } from '@/utils/ageRules';
import { printError } from '@/utils/printError';

/** Few customers see these dialogs, so their code loads when the first one is due. */
let dialogs: typeof import('./dialogs/AgeDialogs') | undefined;
const loadDialogs = async () => (dialogs = await import('./dialogs/AgeDialogs'));

/** Checks the age verification after each login and renders the age dialogs above every screen. */
export function AgeVerificationProvider({ children }: { children: ReactNode }) {
  useAgeStatusCheck();
  const dialog = useDialogOnScreen();
  const isBlocked = useLogin(({ userData }) =>
    isAgeVerificationBlocked(userData && userData.ageVerificationStatus),
  );

  const isDue = dialog !== 'none';
  const { data: loaded = dialogs } = useLoad(isDue && !dialogs && loadDialogs, [isDue], {
    onError(error) {
      printError('Could not load the age dialogs:', error);
      // A pending dialog holds back the other ones.
      closeAgeDialog();
    },
  });

  const fix = () => {
    closeAgeDialog();
    navigateToAgeVerification();
  };

  return (
    <>
      {children}
      {loaded && (
        <loaded.AgeDialogs
          dialog={dialog}
          isBlocked={isBlocked}
          onFix={fix}
          onClose={closeAgeDialog}
        />
      )}
    </>
  );
}

/** The pending dialog, once no gated modal, splash or other screen holds it back. */
function useDialogOnScreen() {
  const pendingDialog = useAgeVerification((state) => state.pendingDialog);
  const waitForHome = useAgeVerification((state) => state.waitForHome);
  const noBlockingModal = useSettledFlag(useAgeVerification((state) => !state.blockingModalCount));
  const isSplashFinished = useIsSplashFinished();
  const isPending = pendingDialog !== 'none';
  const isHomeVisible = useHomeScreenVisible(isPending);

  // A dialog that has appeared does not wait for the home screen again.
  const [isShown, setIsShown] = useState(false);
  const mayAppear = noBlockingModal && isSplashFinished && (isHomeVisible || !waitForHome);
  const shouldShow = isPending && (isShown || mayAppear);
  if (shouldShow !== isShown) setIsShown(shouldShow);

  // During the splash a pending dialog is hidden but already holds gated modals back.
  const isDialogVisible = isPending && noBlockingModal && (isShown || !isSplashFinished);
  useLayoutEffect(() => {
    if (!isDialogVisible) return;
    setIsDialogVisible(true);
    return () => setIsDialogVisible(false);
  }, [isDialogVisible]);

  return isDialogVisible && isShown ? pendingDialog : 'none';
}
