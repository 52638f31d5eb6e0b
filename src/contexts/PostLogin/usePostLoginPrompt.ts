import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useLocationPermission } from '@/analytics/useLocationPermission';
import { useAgeVerificationModalGate } from '@/contexts/AgeVerification/useAgeVerificationModalGate';
import { useBiometric } from '@/contexts/Login/useBiometric';
import { keyValueStore } from '@/platform/keyValueStore';
import { showSnackbar } from '@/platform/snackbar';
import { biometricSettings } from '@/services/session/biometricSettings';

interface Options {
  navigation: { setParams(params: { justLoggedIn?: boolean; backTo?: string }): void };
  /** The route's parameter: a login has just led here. */
  justLoggedIn?: boolean;
  /** The route's parameter: where the login was meant to lead in the end. */
  backTo?: string;
  isCorporate?: boolean | null;
  /** Whether this screen may also log the customer in by finger or face by itself. */
  autoLogin?: boolean;
  /** All questions are answered. */
  onFinished?(backTo?: string): void;
}

const SEEN_NOTICE = 'seenCorporateModal';
const isNoticeSeen = async () => (await keyValueStore.get(SEEN_NOTICE)) === 'true';

/** Time to read why nothing happened. */
const NO_SENSOR_MS = 2000;

/**
 * What the screen on which a login ends asks once: for the location, and whether to log in by
 * finger or face from now on. A company's customer first reads that the app sells to people only.
 *
 *   <BiometricModal visible={showBiometricModal} onConfirm={handleEnableBiometric}
 *     onCancel={handleNoBiometric} />
 *   <CorporateModal visible={showCorporateModal} onContinue={handleCloseCorporate} />
 */
export function usePostLoginPrompt({
  navigation,
  justLoggedIn = false,
  backTo,
  isCorporate,
  autoLogin = true,
  onFinished,
}: Options) {
  const { availableBiometry, enableBiometric } = useBiometric({ autoLogin });
  const { requestLocationPermission } = useLocationPermission();
  const [isOfferWanted, setIsOfferWanted] = useState(false);
  const [isNoticeWanted, setIsNoticeWanted] = useState(false);
  const isNoticeDue = Boolean(isCorporate) && isNoticeWanted;
  // A login may also end on another screen, which has dialogs of its own.
  const isInFront = useIsFocused();
  const showBiometricModal = useAgeVerificationModalGate(
    isInFront && isOfferWanted && !isNoticeDue,
  );
  const login = useRef<{ backTo?: string }>(null);

  /** Once for each login, however often a button is pressed. */
  const finish = () => {
    const finished = login.current;
    login.current = null;
    if (finished) onFinished?.(finished.backTo);
  };

  useEffect(() => {
    if (isCorporate) isNoticeSeen().then((isSeen) => setIsNoticeWanted(!isSeen));
  }, [isCorporate]);

  /** Whether biometric login is still to be offered. */
  const begin = useEffectEvent(async () => {
    login.current = { backTo };
    await requestLocationPermission();
    const isEnabled = await biometricSettings.isEnabled();
    // Coming back to this screen later is no new login.
    navigation.setParams({ justLoggedIn: false, backTo: undefined });
    await biometricSettings.forgetManualLogout();
    if (isEnabled) finish();
    return !isEnabled;
  });

  useEffect(() => {
    if (justLoggedIn) begin().then(setIsOfferWanted);
  }, [justLoggedIn]);

  return {
    showBiometricModal,
    showCorporateModal: isInFront && isNoticeDue,

    async handleCloseCorporate(): Promise<void> {
      setIsNoticeWanted(false);
      if (!isOfferWanted) finish();
      await keyValueStore.set(SEEN_NOTICE, 'true');
    },

    handleNoBiometric(): void {
      setIsOfferWanted(false);
      finish();
    },

    async handleEnableBiometric(): Promise<void> {
      if (availableBiometry) {
        setIsOfferWanted(false);
        await enableBiometric();
      } else {
        showSnackbar({
          text: 'Autenticação por biometria facial ou digital não está disponível neste dispositivo.',
        });
        setTimeout(() => setIsOfferWanted(false), NO_SENSOR_MS);
      }
      finish();
    },
  };
}
