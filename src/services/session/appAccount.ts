import { appTokenStore } from './appTokenStore';
import { hasExpired } from './hasExpired';
import type { AppCredentials } from './identityClient';
import { environmentConstants } from '@/config/environmentConstants';
import { serialQueue } from '@/utils/serialQueue';

const { AUTH_LOGIN, AUTH_PASSWORD } = environmentConstants;

const ACCOUNT: AppCredentials = { username: AUTH_LOGIN, password: AUTH_PASSWORD };

// The first screen must not wait for the library behind it.
const loadIdentityClient = async () => (await import('./identityClient')).identityClient;

const isAlreadySignedIn = (error: unknown) =>
  error instanceof Error && error.name === 'UserAlreadyAuthenticatedException';

async function keepSessionToken(): Promise<string | undefined> {
  const identity = await loadIdentityClient();
  const token = await identity.fetchIdToken();
  await appTokenStore.saveAuthToken(token ?? '');
  return token;
}

async function signInAfresh(account: AppCredentials): Promise<string | undefined> {
  const identity = await loadIdentityClient();
  await identity.signOut();
  await identity.signIn(account);
  return keepSessionToken();
}

/** The id token of the session that still stands, if any; kept when found. */
async function reuseSession(): Promise<string | undefined> {
  const token = await loadIdentityClient()
    .then((identity) => identity.fetchIdToken())
    .catch(() => undefined);
  if (token) await appTokenStore.saveAuthToken(token);
  return token;
}

async function handleSignIn(account: AppCredentials): Promise<void> {
  if (await reuseSession()) return;
  try {
    const identity = await loadIdentityClient();
    await identity.signIn(account);
    await keepSessionToken();
  } catch (error) {
    if (isAlreadySignedIn(error)) await keepSessionToken();
    else await signInAfresh(account);
  }
}

async function newerToken(refused?: string | null): Promise<string | null> {
  const stored = await appTokenStore.getAuthToken();
  const isNewer = refused !== undefined && stored !== refused && !hasExpired(stored ?? '');
  return isNewer ? stored : null;
}

// One sign-out between another's sign-in and its look at the session, and that one has no token.
const inTurn = serialQueue();

/** The app's own account, whose token opens the back ends; no customer knows of it. */
export const appAccount = {
  /** At start: takes up the session of the last run, or signs in. It never fails. */
  handleAuth: (): Promise<void> =>
    inTurn(() => handleSignIn(ACCOUNT)).catch((error) =>
      console.warn('Auth retry failed:', String(error)),
    ),

  /**
   * The token to try after a refusal, or nothing when there is none to be had. Many calls are
   * refused together: those that name the token they were `refused` with share one sign-in.
   */
  updateAuthToken: (refused?: string | null): Promise<string | undefined> =>
    inTurn(async () => {
      const newer = await newerToken(refused);
      if (newer) return newer;
      try {
        return await signInAfresh(ACCOUNT);
      } catch {
        return reuseSession();
      }
    }),
};
