/*
 * Makes one sandbox route at a time fail or refuse, then checks the text startRecovery resolves to
 * and whether a code was requested.
 */
import { customers } from '../../../../sandbox/customers/data/customers.ts';
import { startRecovery } from './startRecovery';
import { LOGIN_MAX_RETRIES_MESSAGE } from '@/services/identity/loginLimiter';
import { appAccount } from '@/services/session/appAccount';

const { email } = customers.oddCharacters;
const NOT_SENT = 'Erro ao enviar código. Tente novamente.';

beforeEach(() => appAccount.handleAuth());

// The limiter's 500 row expects undefined: a limiter that cannot answer does not stop the
// recovery, while a 429 does.
test.each([
  ['CL/search', { status: 200, body: [] }, 'E-mail não cadastrado, crie uma conta no aplicativo'],
  ['CL/search', { status: 500 }, NOT_SENT],
  ['user-can-login', { status: 429 }, LOGIN_MAX_RETRIES_MESSAGE],
  ['user-can-login', { status: 200, body: { userCanLogIn: false } }, LOGIN_MAX_RETRIES_MESSAGE],
  ['user-can-login', { status: 500 }, undefined],
  ['authentication/start', { status: 500 }, NOT_SENT],
])('%s answering %j gives: %s', async (route, fault, refusal) => {
  sandbox.fault(route, fault);
  expect(await startRecovery(email)).toBe(refusal);
  // Any refusal must come before the code request; a start that succeeds sends exactly one.
  expect(sandbox.requests('accesskey/send')).toHaveLength(refusal ? 0 : 1);
});
