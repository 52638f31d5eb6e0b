import { PostLoginPrompt } from './PostLoginPrompt';
import type { PostLoginOptions } from '@/contexts/PostLogin/usePostLoginPrompt';

/** The prompt of the product screens, which never start an automatic biometric login. */
export const PostLoginBiometricPrompt = (
  props: Pick<PostLoginOptions, 'navigation' | 'justLoggedIn'>,
) => <PostLoginPrompt {...props} autoLogin={false} />;
