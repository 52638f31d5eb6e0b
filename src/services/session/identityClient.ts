import { Amplify } from 'aws-amplify';
import { fetchAuthSession, signIn, signOut } from 'aws-amplify/auth';
import { cognitoUserPoolsTokenProvider } from 'aws-amplify/auth/cognito';
import { ConsoleLogger, sharedInMemoryStorage } from 'aws-amplify/utils';
import { identityPoolConfig } from './identityPoolConfig';

interface AppCredentials {
  username: string;
  password: string;
}

// It would warn at every start that the sandbox is no real pool.
ConsoleLogger.LOG_LEVEL = 'ERROR';
Amplify.configure(identityPoolConfig);

// In plain storage its tokens would lie open. A slow store loses them besides, since a sign-out
// does not wait until the old ones are gone. So they live as long as the app runs.
cognitoUserPoolsTokenProvider.setKeyValueStorage(sharedInMemoryStorage);

const TIME_LIMIT = 60_000;

/** The library itself waits for ever, and calls to the back ends wait for it. */
async function inTime<Result>(work: Promise<Result>): Promise<Result> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLate = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('The user pool does not answer')), TIME_LIMIT);
  });
  return Promise.race([work, tooLate]).finally(() => clearTimeout(timer));
}

/** The library that speaks to the user pool. It is heavy: import this file only when needed. */
export const identityClient = {
  async signIn({ username, password }: AppCredentials): Promise<void> {
    await inTime(signIn({ username, password, options: { authFlowType: 'USER_PASSWORD_AUTH' } }));
  },

  signOut: () => inTime(signOut()),

  /** The id token of the session that stands, refreshed if need be; nothing without a session. */
  async fetchIdToken(): Promise<string | undefined> {
    const { tokens } = await inTime(fetchAuthSession());
    return tokens?.idToken?.toString();
  },
};
