import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useBiometricOffer } from './useBiometricOffer';
import { useLocationPermission } from '@/contexts/PostLogin/useLocationPermission';
import { keyValueStore } from '@/platform/keyValueStore';
import { biometricSettings } from '@/services/session/biometricSettings';
import { useLoad } from '@/stores/useLoad';
import { printError } from '@/utils/printError';

export interface PostLoginOptions {
  navigation: { setParams(params: { justLoggedIn?: boolean; backTo?: string }): void };
  /** Route parameter: the screen was opened by a login. */
  justLoggedIn?: boolean;
  /** Route parameter: the login's final destination. */
  backTo?: string;
  isCorporate?: boolean | null;
  /** Whether this screen may start an automatic biometric login. */
  autoLogin?: boolean;
  /** Called once per login, when every prompt has been answered. */
  onFinished?(backTo?: string): void;
}

const SEEN_NOTICE = 'seenCorporateModal';
const isNoticeSeen = async () => (await keyValueStore.get(SEEN_NOTICE)) === 'true';

/**
 * The prompts after a login: the location permission, the corporate notice for a corporate
 * customer, then the offer of biometric login. Screens use it through `PostLoginPrompt`.
 */
export function usePostLoginPrompt({
  navigation,
  justLoggedIn = false,
  backTo,
  isCorporate,
  autoLogin,
  onFinished,
}: PostLoginOptions) {
  const { requestLocationPermission } = useLocationPermission();
  const isInFront = useIsFocused();
  const seen = useLoad(Boolean(isCorporate) && isNoticeSeen, []);
  const [wasNoticeClosed, setWasNoticeClosed] = useState(false);
  const isNoticeDue = seen.data === false && !wasNoticeClosed;
  const login = useRef<{ backTo?: string }>(null);

  const finish = () => {
    const finished = login.current;
    login.current = null;
    if (finished) onFinished?.(finished.backTo);
  };

  const offer = useBiometricOffer({
    canShow: !seen.isLoading && !isNoticeDue,
    autoLogin,
    onAnswered: finish,
  });

  const start = useEffectEvent(async () => {
    login.current = { backTo };
    await requestLocationPermission();
    const isEnabled = await biometricSettings.isEnabled().catch(() => false);
    // Otherwise returning to this screen would count as another login.
    navigation.setParams({ justLoggedIn: false, backTo: undefined });
    await biometricSettings.forgetManualLogout();
    if (isEnabled) finish();
    else offer.raise();
  });

  useEffect(() => {
    if (justLoggedIn) void start();
  }, [justLoggedIn]);

  return {
    showBiometricModal: offer.visible,
    showCorporateModal: isInFront && isNoticeDue,
    handleNoBiometric: offer.onCancel,
    handleEnableBiometric: offer.onConfirm,

    async handleCloseCorporate(): Promise<void> {
      setWasNoticeClosed(true);
      if (!offer.isRaised) finish();
      await keyValueStore
        .set(SEEN_NOTICE, 'true')
        .catch((error) => printError('Erro ao guardar o aviso visto:', error));
    },
  };
}
