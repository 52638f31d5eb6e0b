import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { PostLoginPrompt } from '@/components/Shop/Login/PostLoginPrompt';
import { resumeChatProtocolAfterLogin } from '@/contexts/CustomerSupport/chatSupportNavigation';
import { autoLoginBiometric } from '@/contexts/Login/biometricLogin';
import { useLogin } from '@/contexts/Login/loginSession';
import { navigateToBackTo } from '@/contexts/PostLogin/navigateToBackTo';
import type { AppNavigation, ScreenParams } from '@/navigation/params';
import { biometricSettings } from '@/services/session/biometricSettings';
import { sessionExpiryBus } from '@/services/session/sessionExpiryBus';
import { clock } from '@/utils/clock';

/** Lets the dialog close before navigating. */
const PAUSE_MS = 100;

/** Shows the post-login dialogs, then navigates to the login's `backTo` target. */
export function AfterLogin() {
  const navigation = useNavigation<AppNavigation<'initial'>>();
  const { params } = useRoute<RouteProp<ScreenParams, 'initial'>>();
  const userData = useLogin((session) => session.userData);
  useAutomaticLogin();

  return (
    <PostLoginPrompt
      navigation={navigation}
      justLoggedIn={params?.justLoggedIn}
      backTo={params?.backTo}
      isCorporate={userData ? userData.isCorporate : undefined}
      onFinished={(backTo) => {
        if (resumeChatProtocolAfterLogin(backTo)) return;
        clock.after(PAUSE_MS, () => navigateToBackTo(navigation, backTo));
      }}
    />
  );
}

/** Starts a biometric login when the session has expired and the customer has enabled it. */
function useAutomaticLogin(): void {
  const userToken = useLogin((session) => session.userToken);
  const userData = useLogin((session) => session.userData);
  useEffect(() => {
    if (!userData || userToken || sessionExpiryBus.isHandlingSessionExpired()) return;
    void biometricSettings
      .allowsAutomaticLogin()
      .then((isAllowed) => isAllowed && autoLoginBiometric());
  }, [userToken, userData]);
}
