import { type ReactNode, useCallback, useMemo, useState } from 'react';
import { AgeVerificationContext } from './AgeVerificationContext';
import { AttemptsExhaustedDialog } from './dialogs/AttemptsExhaustedDialog';
import { DivergenceDialog } from './dialogs/DivergenceDialog';
import { UnderageNoticeDialog } from './dialogs/UnderageNoticeDialog';
import { navigateToAgeVerification } from './navigateToAgeVerification';
import { useAgeDialog } from './useAgeDialog';
import { useHomeScreenVisible } from './useHomeScreenVisible';
import { useSettledFlag } from './useSettledFlag';
import { useIsSplashFinished } from '@/contexts/AppStartup/AppStartupContext';
import { useLogin } from '@/contexts/Login/loginSession';
import { isAgeVerificationBlocked } from '@/utils/ageRules';

/**
 * Tells customers who may not buy why not, by itself once after a login. Its dialogs and all others
 * take turns (see useAgeVerificationModalGate).
 */
export function AgeVerificationProvider({ children }: { children: ReactNode }) {
  const { dialog, waitForHome, openDivergenceModal, closeDialog } = useAgeDialog();
  const isBlocked = useLogin(({ userData }) =>
    isAgeVerificationBlocked(userData && userData.ageVerificationStatus),
  );
  const isSplashFinished = useIsSplashFinished();
  const isDue = dialog !== 'none';
  const isHomeVisible = useHomeScreenVisible(isDue);
  const [blockingModalCount, setBlockingModalCount] = useState(0);
  const noBlockingModal = useSettledFlag(blockingModalCount === 0);

  // Once on screen, a dialog waits for the home screen no more.
  const [isShown, setIsShown] = useState(false);
  const mayAppear = noBlockingModal && isSplashFinished && (isHomeVisible || !waitForHome);
  const shouldShow = isDue && (isShown || mayAppear);
  if (shouldShow !== isShown) setIsShown(shouldShow);

  // During the splash nothing is drawn, yet what is due keeps other dialogs back.
  const isDialogVisible = isDue && noBlockingModal && (isShown || !isSplashFinished);
  const isOnScreen = isDialogVisible && isShown;

  const registerBlockingModal = useCallback(() => {
    setBlockingModalCount((count) => count + 1);
    return () => setBlockingModalCount((count) => count - 1);
  }, []);

  const value = useMemo(
    () => ({ openDivergenceModal, isDialogVisible, registerBlockingModal }),
    [openDivergenceModal, isDialogVisible, registerBlockingModal],
  );

  const fix = () => {
    closeDialog();
    navigateToAgeVerification();
  };

  return (
    <AgeVerificationContext value={value}>
      {children}
      <DivergenceDialog
        visible={isOnScreen && dialog === 'divergence' && !isBlocked}
        onFix={fix}
        onDismiss={closeDialog}
      />
      <AttemptsExhaustedDialog
        visible={isOnScreen && dialog === 'divergence' && isBlocked}
        onClose={closeDialog}
      />
      <UnderageNoticeDialog
        visible={isOnScreen && dialog === 'underageNotice'}
        onClose={closeDialog}
      />
    </AgeVerificationContext>
  );
}
