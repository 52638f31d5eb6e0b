/*
 * Runs sign-up and password recovery against the sandbox and checks what the server stored as well
 * as the token and typed data the app keeps. `handleSendCodeEmail` has to come first: it stores
 * the typed data and the authentication token that `handleCreateUser` and `handleResetPassword`
 * later read from module state.
 */
import { render, screen } from '@testing-library/react-native';
import { customers, MAILED_CODE } from '../../../sandbox/customers/data/customers.ts';
import {
  handleCreateUser,
  handleResetPassword,
  handleSendCodeEmail,
  setUserData,
  SignUpProvider,
  useSignUp,
} from './SignUpProvider';
import { calls, clearCalls } from '@/analytics/vendors/calls';
import { appAccount } from '@/services/session/appAccount';
import { userTokenStore } from '@/services/session/userTokenStore';

const { adult: maria } = customers;

/**
 * `+`, `&` and `%` have a meaning in form bodies, so a value sent unescaped would not match the
 * stored one.
 */
const newcomer = {
  firstName: 'Lia',
  lastName: 'Rocha',
  document: '57721566401',
  birthDate: '1995-06-10T00:00:00',
  email: 'lia+loja@exemplo.com.br',
  phone: '+5511912345678',
  password: 'Lia&100%',
  passwordConfirm: 'Lia&100%',
  isLGPDOptIn: true,
  documentType: 'cpf',
  origemCadastro: 'zuvido',
} as const;

beforeEach(async () => {
  clearCalls();
  // The failure cases expect no token, so one left by an earlier sign-up has to go.
  await userTokenStore.removeToken();
  await appAccount.handleAuth();
});

test('a new customer signs up with the e-mailed code', async () => {
  await handleSendCodeEmail(newcomer);
  expect(await handleCreateUser(MAILED_CODE)).toBe(true);

  expect(sandbox.state.passwords.get(newcomer.email)).toBe(newcomer.password);
  // The passwords and the two fixed fields must not reach the customer record; `toEqual` would
  // fail on them.
  const { documentType, origemCadastro, password, passwordConfirm, ...kept } = newcomer;
  const record = sandbox.state.records.CL.at(-1)!;
  expect(record).toEqual({ ...kept, homePhone: newcomer.phone, id: record.id });
  expect(calls('user.login')[0]![1]).toMatchObject({ userId: record.id });
  expect(await userTokenStore.getToken()).not.toBeNull();

  const [start] = sandbox.requests('authentication/start');
  expect(start!.body).toMatch(
    /^callbackUrl=http:.*\/api\/vtexid\/oauth\/finish%3Fpopup%3Dtrue&scope=\w+&user=&locale=pt-BR&accountName=&returnUrl=http:.*&appStart=true&method=POST$/,
  );
});

// Both cases fail while the password is being set, before a record is requested. The second
// answers with status 200, so the status alone does not prove a login.
test.each([
  ['a wrong code', '000000', () => {}],
  [
    'an answer without a session',
    MAILED_CODE,
    () => sandbox.fault('setpassword', { status: 200, body: { authStatus: 'Pending' } }),
  ],
])('%s creates no account', async (_what, code, prepare) => {
  prepare();
  await handleSendCodeEmail(newcomer);
  expect(await handleCreateUser(code)).toBe(false);
  expect(sandbox.requests('CL/documents')).toEqual([]);
  expect(await userTokenStore.getToken()).toBeNull();
});

test('an account whose record was created counts as created when the response is lost', async () => {
  // The record is stored but its response is lost, so success depends on finding the record again
  // by e-mail.
  sandbox.fault('POST /proxy/api/dataentities/CL', { loseAnswer: true });
  await handleSendCodeEmail(newcomer);
  expect(await handleCreateUser(MAILED_CODE)).toBe(true);
});

test('a password reset uses the code of the latest e-mail', async () => {
  sandbox.fault('accesskey/send', { status: 500, times: 1 });
  // Resolves despite the failed e-mail; the next call replaces the authentication token.
  await handleSendCodeEmail({ email: maria.email });
  await handleSendCodeEmail({ email: maria.email });
  // Set after sending, because `handleSendCodeEmail` overwrites the typed data with the e-mail
  // alone.
  setUserData({ email: maria.email, password: 'Nova&1234' });
  expect(await handleResetPassword(MAILED_CODE)).toBe(true);
  expect(sandbox.state.passwords.get(maria.email)).toBe('Nova&1234');

  // Starting the authentication lies outside the `try`, so this failure reaches the caller.
  sandbox.fault('authentication/start', { status: 500 });
  await expect(handleSendCodeEmail({ email: maria.email })).rejects.toThrow();
});

test('the typed password is cleared when the login stack unmounts', async () => {
  await render(<SignUpProvider>{null}</SignUpProvider>);
  setUserData(newcomer);
  // The provider's effect cleanup does the clearing, so it runs only on unmount.
  await screen.unmount();
  expect(useSignUp.getState().userData).toEqual({});
});
