import { signIn } from '../identity/identityClient';
import { appTokenStore } from './appTokenStore';
import { hasExpired, learnClockOffset } from './hasExpired';
import { environmentConstants } from '@/config/environmentConstants';
import { serialQueue } from '@/utils/serialQueue';
import { printError } from '@/utils/printError';

const { AUTH_LOGIN: username, AUTH_PASSWORD: password } = environmentConstants;

async function handleSignIn(): Promise<string> {
  const token = await signIn({ username, password });
  learnClockOffset(token);
  await appTokenStore.saveAuthToken(token);
  return token;
}

/** The stored token, unless it has expired or is the refused one. */
async function storedToken(refused?: string | null): Promise<string | undefined> {
  const stored = await appTokenStore.getAuthToken();
  return stored && stored !== refused && !hasExpired(stored) ? stored : undefined;
}

const enqueue = serialQueue();
let failedAttempts = 0;

/**
 * Runs one attempt at a time. A caller that waited during a successful attempt finds its token
 * stored; one that waited during a failed attempt shares the failure instead of signing in again.
 */
function shareAttempt(attempt: () => Promise<string>): Promise<string | undefined> {
  const failedBefore = failedAttempts;
  return enqueue(async () => {
    if (failedAttempts !== failedBefore) return undefined;
    let token: string | undefined;
    try {
      return (token = await attempt());
    } finally {
      if (!token) failedAttempts += 1;
    }
  });
}

/** The app's own account in the user pool. Its token authorizes requests to the back ends. */
export const appAccount = {
  /** Signs in unless the stored token is still valid. Never rejects. */
  async handleAuth(): Promise<void> {
    try {
      await shareAttempt(async () => (await storedToken()) ?? handleSignIn().catch(handleSignIn));
    } catch (error) {
      printError('Auth retry failed:', error);
    }
  },

  /**
   * The token to resend with after a 401, or undefined when the sign-in fails. Callers that pass
   * the `refused` token share one sign-in.
   */
  updateAuthToken: (refused?: string | null): Promise<string | undefined> =>
    shareAttempt(async () => {
      const newer = refused === undefined ? undefined : await storedToken(refused);
      return newer ?? handleSignIn();
    }).catch(() => undefined),
};
