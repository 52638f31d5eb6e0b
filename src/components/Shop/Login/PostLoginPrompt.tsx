import { BiometricModal } from './BiometricModal';
import { CorporateModal } from '@/components/Shop/PurchaseGates/CorporateModal';
import { type PostLoginOptions, usePostLoginPrompt } from '@/contexts/PostLogin/usePostLoginPrompt';

/** Runs the prompts that follow a login and renders their dialogs. */
export function PostLoginPrompt(options: PostLoginOptions) {
  const prompt = usePostLoginPrompt(options);
  return (
    <>
      <BiometricModal
        visible={prompt.showBiometricModal}
        onConfirm={prompt.handleEnableBiometric}
        onCancel={prompt.handleNoBiometric}
      />
      <CorporateModal
        visible={prompt.showCorporateModal}
        onContinue={prompt.handleCloseCorporate}
      />
    </>
  );
}
