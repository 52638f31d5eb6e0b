import { waitFor } from '@testing-library/react-native';
import { customers } from '../../../sandbox/customers/data/customers.ts';
import { LIMIT, SHORT_LIMIT } from '../http/limits';
import { handleLogin } from './handleLogin';

const { email, password } = customers.oddCharacters;
const VALIDATE = 'POST /login/api/vtexid/pub/authentication/classic/validate';

const routes = () => sandbox.requests().map(({ route }) => route);
const toldLimiter = () =>
  sandbox.requests('/max-retries/on-').map(({ route }) => route.match(/on-\w+-\w+/)![0]);

test('calls limiter, start, validate and limiter in order, and encodes special characters', async () => {
  const { data } = await handleLogin(email, password);
  expect(data?.authStatus).toBe('Success');
  await waitFor(() => expect(toldLimiter()).toHaveLength(1));
  const login = '/login/api/vtexid/pub/authentication';
  expect(routes()).toEqual([
    'GET /proxy/max-retries/user-can-login?email=ana%2Bloja%40exemplo.com.br',
    `POST ${login}/start`,
    `POST ${login}/classic/validate`,
    'GET /proxy/max-retries/on-attempt-success?email=ana%2Bloja%40exemplo.com.br',
  ]);
  const [limiter, start, validate] = sandbox.requests();
  expect(limiter!.headers.authorization).toBeUndefined();
  expect([...new URLSearchParams(start!.body).keys()]).toEqual([
    'callbackUrl',
    'scope',
    'user',
    'locale',
    'accountName',
    'returnUrl',
    'appStart',
    'method',
  ]);
  expect(new URLSearchParams(validate!.body).get('password')).toBe(password);
});

test('a blocked account is not tried, and a failing limiter blocks no login', async () => {
  sandbox.fault('user-can-login', { status: 429, times: 1 });
  expect(await handleLogin(email, password)).toEqual({
    data: { authStatus: 'LoginMaxRetriesExceeded' },
  });
  expect(routes()).toHaveLength(1);

  sandbox.fault('user-can-login', { status: 500 });
  expect((await handleLogin(email, password)).data?.authStatus).toBe('Success');
  await waitFor(() => expect(toldLimiter()).toEqual(['on-attempt-success']));
});

test(
  'a silent limiter holds up the login only for its short limit',
  async () => {
    const limit = jest.replaceProperty(SHORT_LIMIT, 'timeout', 100);
    sandbox.hold('user-can-login');
    expect((await handleLogin(email, password)).data?.authStatus).toBe('Success');
    limit.restore();
    await waitFor(() => expect(toldLimiter()).toEqual(['on-attempt-success']));
  },
  LIMIT.timeout,
);

type Case = [what: string, status: number, body: unknown, told: string[], isAnswer: boolean];

test.each<Case>([
  ['a wrong password', 200, { authStatus: 'WrongCredentials' }, ['on-attempt-failure'], true],
  ['a status that blames nobody', 200, { authStatus: 'Pending' }, [], true],
  ['a "Success" without its cookie', 200, { authStatus: 'Success' }, ['on-attempt-success'], true],
  [
    'a refusal that comes as an error',
    401,
    { authStatus: 'BlockedUser' },
    ['on-attempt-failure'],
    false,
  ],
  ['a server out of order', 500, '', [], false],
  ['an empty body', 200, '', [], false],
  ['a page in the answer’s place', 200, '<html>', [], false],
])('%s', async (_what, status, body, told, isAnswer) => {
  sandbox.fault(VALIDATE, { status, body });
  const result = await handleLogin(email, password);
  if (isAnswer) expect(result.data).toEqual(body);
  else expect(result).toBeInstanceOf(Error);
  expect('data' in result).toBe(isAnswer);
  // The limiter is notified after the login has resolved.
  await waitFor(() => expect(toldLimiter()).toEqual(told));
});
