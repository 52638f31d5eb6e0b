import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { BiometricModal } from '@/components/Shop/Login/BiometricModal';
import { CorporateModal } from '@/components/Shop/PurchaseGates/CorporateModal';
import { autoLoginBiometric } from '@/contexts/Login/biometricLogin';
import { useLogin } from '@/contexts/Login/loginSession';
import { CHAT_PROTOCOL_BACK_TO } from '@/contexts/Login/loginReturn';
import { navigateToBackTo } from '@/contexts/PostLogin/navigateToBackTo';
import { usePostLoginPrompt } from '@/contexts/PostLogin/usePostLoginPrompt';
import type { AppNavigation, ScreenParams } from '@/navigation/params';
import { biometricSettings } from '@/services/session/biometricSettings';
import { sessionExpiryBus } from '@/services/session/sessionExpiryBus';
import { clock } from '@/utils/clock';

/** The dialog has to be gone before another screen comes. */
const PAUSE_MS = 100;

/** What a login still has to ask, and the way on to where it was meant to lead. */
export function AfterLogin() {
  const navigation = useNavigation<AppNavigation>();
  const { params } = useRoute<RouteProp<ScreenParams, 'initial'>>();
  const userData = useLogin((session) => session.userData);
  useAutomaticLogin();

  const prompt = usePostLoginPrompt({
    navigation,
    justLoggedIn: Boolean(params?.justLoggedIn),
    backTo: params?.backTo,
    isCorporate: userData ? userData.isCorporate : undefined,
    onFinished(backTo) {
      if (backTo === CHAT_PROTOCOL_BACK_TO) {
        navigation.navigate('NewProtocol', { fromChat: true });
      } else clock.after(PAUSE_MS, () => navigateToBackTo(navigation, backTo));
    },
  });

  return (
    <>
      <BiometricModal
        visible={prompt.showBiometricModal}
        onCancel={prompt.handleNoBiometric}
        onConfirm={prompt.handleEnableBiometric}
      />
      <CorporateModal
        visible={prompt.showCorporateModal}
        onContinue={prompt.handleCloseCorporate}
      />
    </>
  );
}

/** A customer whose session has run out is back by finger or face, if he has chosen that. */
function useAutomaticLogin(): void {
  const userToken = useLogin((session) => session.userToken);
  const userData = useLogin((session) => session.userData);
  useEffect(() => {
    if (!userData || userToken || sessionExpiryBus.isHandlingSessionExpired()) return;
    void (async () => {
      if (await biometricSettings.isLoggedOutByHand()) return;
      if (await biometricSettings.isEnabled()) await autoLoginBiometric();
    })();
  }, [userToken, userData]);
}
