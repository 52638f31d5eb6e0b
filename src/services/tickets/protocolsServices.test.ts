import { customers } from '../../../sandbox/customers/data/customers.ts';
import { device } from '../../../test/device';
import { handleLogin } from '../identity/handleLogin';
import { biometricCredentials } from '../session/biometricCredentials';
import { forgetCustomer, setCurrentCustomer } from '../session/currentCustomer';
import { TicketLoginNeededError } from './protocolsAuthService';
import { protocolsServices } from './protocolsServices';
import { getProtocolsToken, saveIdToken } from './protocolsStorage';
import { keyValueStore } from '@/platform/keyValueStore';
import { tokenVault } from '@/platform/secureStore';

const { manyOrders: bruno, adult: maria } = customers;
const { getProtocol, getProtocolFile, sendAnswer, sendFeedback } = protocolsServices;
const calls = () => sandbox.requests('/portal/').map(({ route }) => route.split('/').at(-1));

beforeEach(async () => {
  setCurrentCustomer(bruno.email);
  await saveIdToken('');
  await biometricCredentials.save({ email: '', password: '' });
});
afterEach(forgetCustomer);

test('a refused token is replaced in the secure store and the request repeated', async () => {
  await biometricCredentials.save(bruno);
  await saveIdToken('stale');
  expect(await getProtocol(113)).toMatchObject({ id: 113, status: 'ANSWERED' });
  expect(calls()).toEqual(['113', 'login', '113']);
  const token = await tokenVault.get('@norvZuvido:protocols');
  expect(sandbox.state.ticketSessions.userOf(token!)).toBe(bruno.email);
  expect(await keyValueStore.get('@norvZuvido:protocols')).toBeNull();
});

test.each([
  [401, ['113', 'login', '113']],
  [403, ['113']],
])('a lasting status %i is passed on after the calls %j', async (status, expected) => {
  await biometricCredentials.save(bruno);
  await saveIdToken('stale');
  sandbox.fault('tickets/113', { status });
  await expect(getProtocol(113)).rejects.toMatchObject({ response: { status } });
  expect(calls()).toEqual(expected);
});

test.each([
  ['no token and no password', undefined, undefined, []],
  ['a refused token and no password', 'stale', undefined, ['113']],
  ["a former customer's password", undefined, maria, []],
  [
    'a password that was changed elsewhere',
    'stale',
    { ...bruno, password: 'old' },
    ['113', 'login'],
  ],
])('a login is needed with %s', async (_case, token, credentials, expected) => {
  if (token) await saveIdToken(token);
  if (credentials) await biometricCredentials.save(credentials);
  await expect(getProtocol(113)).rejects.toBeInstanceOf(TicketLoginNeededError);
  expect(calls()).toEqual(expected);
});

test('a login is needed when the secure store refuses the password', async () => {
  await biometricCredentials.save(bruno);
  device.refuse('secureStore.get');
  await expect(getProtocol(113)).rejects.toBeInstanceOf(TicketLoginNeededError);
});

test('an answer that was refused for want of a login is accepted after the login', async () => {
  const answer = { ticketId: 113, message: 'Olá', attachments: [] };
  await saveIdToken('stale');
  await expect(sendAnswer(answer)).rejects.toBeInstanceOf(TicketLoginNeededError);
  await biometricCredentials.save(bruno);
  await sendAnswer(answer);
  expect(calls()).toEqual(['send-answer', 'login', 'send-answer']);
});

test('an answer refused for an expired token is sent with a new one', async () => {
  await biometricCredentials.save(bruno);
  await saveIdToken('stale');
  await sendAnswer({ ticketId: 113, message: 'Olá', attachments: [] });
  expect(calls()).toEqual(['send-answer', 'login', 'send-answer']);
});

test('a login is not asked for again while the ticket back end refuses the one just made', async () => {
  await biometricCredentials.save(bruno);
  await handleLogin(bruno.email, bruno.password);
  sandbox.fault('auth-faleconosco/login', { status: 401, times: 1 });
  await expect(getProtocol(113)).rejects.not.toBeInstanceOf(TicketLoginNeededError);

  await getProtocol(113);
  sandbox.state.ticketSessions.expire();
  sandbox.state.passwords.set(bruno.email, 'changed elsewhere');
  await expect(getProtocol(113)).rejects.toBeInstanceOf(TicketLoginNeededError);
});

test.each(['createFaleConoscoProtocol', 'sendAnswer', 'sendFeedback'] as const)(
  '%s fails when the response is a web page',
  async (name) => {
    await saveIdToken('token');
    sandbox.fault('/portal/', { status: 200, body: '<html>' });
    const request = protocolsServices[name]({ attachments: [] } as never);
    await expect(request).rejects.toThrow('HTML page');
  },
);

test('a token that arrives after a logout has started is not stored', async () => {
  await biometricCredentials.save(bruno);
  const login = sandbox.hold('auth-faleconosco/login');
  const request = getProtocol(113);
  await login.arrived;
  await forgetCustomer();
  login.release();
  await expect(request).rejects.toThrow();
  expect(await getProtocolsToken()).toBeFalsy();
});

test('an answer, its file and a rating are found again, and a file key stays in its path', async () => {
  await biometricCredentials.save(bruno);
  await sendAnswer({ ticketId: 113, attachments: [{ name: 'a#b?.jpg', content: 'QUJD' }] });
  const [file] = (await getProtocol(113)).generic_messages!.at(-1)!.attachments!;
  expect(await getProtocolFile(file!.s3_key!)).toBe('QUJD');
  await expect(getProtocolFile('../tickets/113')).rejects.toThrow('Invalid key');

  const rating = { was_issue_solved: true, attendant_score: 4 };
  const rest = {
    issue_solved_comment: null,
    channel: 'FALE_CONOSCO',
    is_final_feedback: true,
  } as const;
  await sendFeedback({ ticket_id: 110, ...rating, ...rest });
  expect((await getProtocol(110)).client_feedback).toMatchObject(rating);
});
