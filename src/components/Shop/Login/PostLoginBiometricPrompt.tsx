import { BiometricModal } from './BiometricModal';
import { usePostLoginPrompt } from '@/contexts/PostLogin/usePostLoginPrompt';

interface Props {
  navigation: Parameters<typeof usePostLoginPrompt>[0]['navigation'];
  /** The route's parameter. */
  justLoggedIn?: boolean;
}

/** Offers biometric login on a screen that a login has just opened. */
export function PostLoginBiometricPrompt({ navigation, justLoggedIn }: Props) {
  const { showBiometricModal, handleEnableBiometric, handleNoBiometric } = usePostLoginPrompt({
    navigation,
    justLoggedIn,
    autoLogin: false,
  });
  return (
    <BiometricModal
      visible={showBiometricModal}
      onConfirm={handleEnableBiometric}
      onCancel={handleNoBiometric}
    />
  );
}
