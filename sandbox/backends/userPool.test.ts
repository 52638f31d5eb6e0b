/*
 * Runs Amplify's own Cognito client against the sandbox's user pool, then checks which bearer
 * tokens the admin and proxy paths accept. Amplify is pointed at the sandbox once, and each test
 * ends signed out so that the next one starts without tokens.
 */
import { Amplify } from 'aws-amplify';
import { fetchAuthSession, signIn, signOut } from 'aws-amplify/auth';
import settings from '../../settings.sandbox.json';

const account = (password: string) => ({
  username: settings.AUTH_LOGIN,
  password,
  options: { authFlowType: 'USER_PASSWORD_AUTH' as const },
});

const idToken = async () => String((await fetchAuthSession()).tokens?.idToken);

const ask = async (authorization?: string, path = '/admin/super-app/app-version') => {
  // Undefined sends no header at all, while an empty string sends an empty one; the tests try
  // both.
  const headers: Record<string, string> = authorization === undefined ? {} : { authorization };
  return (await fetch(sandbox.origin + path, { headers })).status;
};

beforeAll(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  Amplify.configure({
    Auth: {
      Cognito: {
        userPoolId: settings.USER_POOL_ID,
        userPoolClientId: settings.USER_POOL_CLIENT_ID,
        userPoolEndpoint: `${sandbox.origin}/user-pool/`,
      },
    },
  });
});

afterEach(() => signOut());

it('signs the identity client in, and renews its token once that is out of date', async () => {
  await expect(signIn(account('wrong'))).rejects.toMatchObject({ name: 'NotAuthorizedException' });

  // A life of -1 puts `exp` one second before `iat`, so this sign-in yields tokens that are
  // already out of date. The normal life returns before the token is read.
  sandbox.state.userPool.tokenLife = -1;
  await signIn(account(settings.AUTH_PASSWORD));
  sandbox.state.userPool.tokenLife = 3600;
  const renewed = await idToken();
  expect(sandbox.requests('/user-pool').at(-1)?.headers['x-amz-target']).toMatch(/RefreshToken$/);
  expect(await ask(`Bearer ${renewed}`)).toBe(200);
  expect(await idToken()).toBe(renewed);

  sandbox.state.userPool.expireTokens();
  expect(await ask(`Bearer ${renewed}`)).toBe(401);
});

it('lets nobody but the app ask the proxy and the admin', async () => {
  // A properly signed token whose `exp` is still an hour ahead; it is refused only because the
  // pool has forgotten it.
  const outdated = sandbox.state.userPool.signIn().IdToken;
  sandbox.state.userPool.expireTokens();
  for (const bearer of [
    undefined,
    '',
    'Bearer ',
    'Bearer null',
    'Bearer x',
    `Bearer ${outdated}`,
  ]) {
    // The bearer stands on both sides so that a failure shows which one got through.
    expect([bearer, await ask(bearer)]).toEqual([bearer, 401]);
    expect([bearer, await ask(bearer, '/proxy/api/dataentities/CL/search')]).toEqual([bearer, 401]);
  }
  expect(await ask(undefined, '/proxy/max-retries/user-can-login?email=a%40b.co')).toBe(200);
});
