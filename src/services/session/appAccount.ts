import { appTokenStore } from './appTokenStore';
import { hasExpired } from './hasExpired';
import { signIn } from './identityClient';
import { environmentConstants } from '@/config/environmentConstants';
import { serialQueue } from '@/utils/serialQueue';

const { AUTH_LOGIN: username, AUTH_PASSWORD: password } = environmentConstants;

async function handleSignIn(): Promise<string> {
  const token = await signIn({ username, password });
  await appTokenStore.saveAuthToken(token);
  return token;
}

/** The stored token, if it is still good and another than the one that was refused. */
async function storedToken(refused?: string | null): Promise<string | undefined> {
  const stored = await appTokenStore.getAuthToken();
  return stored && stored !== refused && !hasExpired(stored) ? stored : undefined;
}

/** Who waits for a sign-in finds its token stored, and needs none of his own. */
const inTurn = serialQueue();

/** The app's own account, whose token opens the back ends; no customer knows of it. */
export const appAccount = {
  /** At start: signs in unless the last run's token is still good. It never fails. */
  async handleAuth(): Promise<void> {
    try {
      await inTurn(async () => {
        if (!(await storedToken())) await handleSignIn().catch(handleSignIn);
      });
    } catch (error) {
      console.warn('Auth retry failed:', String(error));
    }
  },

  /**
   * The token to try after a refusal, or nothing when there is none to be had. Many calls are
   * refused together: those that name the token they were `refused` with share one sign-in.
   */
  updateAuthToken: (refused?: string | null): Promise<string | undefined> =>
    inTurn(async () => {
      const newer = refused === undefined ? undefined : await storedToken(refused);
      return newer ?? handleSignIn();
    }).catch(() => undefined),
};
