/*
 * Checks what sendLog really sends, by reading the request bodies that the sandbox received. The
 * tests cover the shape of the record for failed requests and other errors, the masking of secrets
 * and card numbers, and a log that itself fails. Most go through recordOf, which sends an error
 * and waits for its record. Two call withoutSecrets directly, because they concern the masking and
 * its speed alone.
 */
import { waitFor } from '@testing-library/react-native';
import { apiClient } from '../http/apiClient';
import { sendLog } from './sendLog';
import { withoutSecrets } from '@/utils/withoutSecrets';

const logs = () => sandbox.requests('POST /admin/super-app/superapp-logs');

// Sign in first, or the first log would be resent after a 401.
beforeEach(() => sandbox.fault('/superapp-logs', { status: 201 }));

/** The record that the back end receives for this error. */
async function recordOf(error: unknown) {
  // Nothing can be awaited here, so the next line polls for the request. It reads the first log,
  // so a second call in one test would get the same record again.
  sendLog(error, 'Pagamento APP');
  await waitFor(() => expect(logs()).not.toHaveLength(0));
  return JSON.parse(logs()[0]!.body);
}

const device = { platform: 'android', appVersion: expect.stringMatching(/^2\.30\.0 \(.*\)$/) };

test('a failed request is logged with its response but without its headers and body', async () => {
  sandbox.fault('/checkout', { status: 500, body: { message: 'Sem estoque' } });
  const refusal = apiClient.post('/checkout?email=ana@exemplo.com', { cardNumber: '4111' });
  const record = await recordOf(await refusal.catch((error) => error));

  // JSON leaves out undefined values, so this also proves that all seven fields were filled.
  expect(Object.keys(record)).toEqual(
    ['name', 'message', 'tag', 'type', 'stack', 'metadata', 'timestamp'], // the back end's spelling
  );
  expect(record).toMatchObject({ name: 'AxiosError', tag: 'Pagamento APP', type: 'http' });
  // toEqual allows no further keys, so a request header or the card number from the body would
  // fail here. The address stays in the record, query included.
  expect(record.metadata).toEqual({
    device,
    config: {
      method: 'post',
      baseURL: `${sandbox.origin}/proxy`,
      url: '/checkout?email=ana@exemplo.com',
      timeout: 30_000,
    },
    response: {
      data: { message: 'Sem estoque' },
      headers: expect.objectContaining({ 'content-type': 'application/json' }),
      status: 500,
      statusText: 'Internal Server Error',
    },
  });
});

test('a request without a response is logged with an empty one', async () => {
  // The held route gives no answer, so the 1 ms timeout ends the request.
  sandbox.hold('/slow');
  const timeOut = await apiClient.get('/slow', { timeout: 1 }).catch((error) => error);
  const { type, metadata } = await recordOf(timeOut);
  // The four response fields are undefined and vanish in the JSON, which leaves {}.
  expect([type, metadata.response]).toEqual(['http', {}]);
});

const circular: Record<string, unknown> = { name: 'Loop', message: 'again' };
// The message now leads back to the object itself, which a plain JSON.stringify would refuse with
// an error.
circular.message = { circular };

// A text has no name or message, and null and undefined are replaced by an empty object, so those
// rows expect no fields beyond the type and tag.
test.each([
  [new Error('Email ausente'), { name: 'Error', message: 'Email ausente' }],
  ['a text', {}],
  [null, {}],
  [undefined, {}],
  [circular, { name: 'Loop' }],
])('%p is logged as a general error', async (error, fields) => {
  const record = await recordOf(error);
  expect(record).toMatchObject({ type: 'general', tag: 'Pagamento APP', ...fields });
  expect(record.metadata).toMatchObject({ device, ...fields });
});

const SECRET = 'Tr0ub4dor';
/**
 * A plain object with the flag that axios sets on its errors, so no real request is needed.
 */
const answer = (data: unknown, headers = {}) => ({
  isAxiosError: true,
  response: { data, headers },
});

// Some values have a word before the secret, so masking must not stop at the first space. The last
// text is cut off before its closing brackets and can't be parsed as JSON.
test.each([
  ['a field', answer({ user: { authCookie: { Name: 'a', Value: SECRET } } })],
  ['a text body', answer(`{"access_token":"a ${SECRET}","ok":1}`)],
  ['a JSON text in a field', answer({ sent: JSON.stringify({ passwordConfirm: `a ${SECRET}` }) })],
  ['an echoed card', answer({ fields: { holderName: `ANA ${SECRET}`, dueDate: SECRET } })],
  ['an echoed card as text', answer(`{"holderName":"ANA ${SECRET}","dueDate":"${SECRET}"}`)],
  ['a form', answer(`login=ana&senha=${SECRET}`)],
  ['a cookie', answer('', { 'set-cookie': [`a=${SECRET}`], 'x-api-key': SECRET })],
  ['an address', { isAxiosError: true, config: { url: `/a?fcmToken=${SECRET}&b=1` } }],
  ['a message', new Error(`refused: Authorization: Bearer ${SECRET}`)],
  ['a signed token', new Error(`eyJhbGciOiJ9.${SECRET}.x-Y_z is too old`)],
  ['a list of fields', answer([{ name: 'cardNumber', value: SECRET }])],
  ['a list of fields as text', answer(`[{"name":"securityCode","value":"${SECRET}"`)],
])('a secret in %s does not leave the device', async (_, error) => {
  expect(JSON.stringify(await recordOf(error))).not.toContain(SECRET);
});

// 4111111111111111 passes the Luhn check with a sum of 30; ending in 2 it gives 31 and must stay
// readable, as must order numbers and payment lines. An undefined second value means that the
// message is expected unchanged.
test.each([
  ['O cartão 4111111111111111 foi recusado', 'O cartão *** foi recusado'],
  ['O cartão 4111 1111 1111 1111 foi recusado', 'O cartão *** foi recusado'],
  ['3782-822463-10005', '***'],
  ['Pedido 4111111111111112 e 1530000000001-01', 'Pedido 4111111111111112 e 1530000000001-01'],
  ['23793.38128 60007.827136 95000.063305 9 75520000370000', undefined],
])('the message %j is logged as %j', async (message, logged = message) => {
  expect(await recordOf(new Error(message))).toMatchObject({ message: logged });
});

test('a card number in a data field is masked, and a time is not', () => {
  // The second number has 13 digits, so masking by length alone could hide a time in milliseconds.
  const data = { sent: [4111111111111111, 1700000000000] };
  expect(withoutSecrets(data)).toEqual({ sent: ['***', 1700000000000] });
});

test.each(['eyJ', 'token', 'token=', 'token:\\"', 'bearer ', '4', ' ', '"'])(
  'a long text of repeated %j does not block the app',
  (part) => {
    // CPU time in microseconds, so the limit below is one second and other processes don't count.
    const start = process.cpuUsage();
    // About 200,000 characters: "token" is repeated 40,000 times, and "eyJ" 66,666 times, as
    // repeat drops the fraction.
    withoutSecrets(part.repeat(200_000 / part.length));
    // A search that starts over at each character takes many seconds of CPU time.
    expect(process.cpuUsage(start).user).toBeLessThan(1_000_000);
  },
);

test('a log that can’t be sent prints one line and sends no second log', async () => {
  const printed = jest.spyOn(console, 'error').mockImplementation();
  // Reading the message throws while the record is being built, before anything is posted.
  const hostile = {
    get message() {
      throw new Error('no message for you');
    },
  };
  sandbox.fault('/superapp-logs', { status: 500 });
  expect(sendLog(new Error('Falhou'), 'a')).toBeUndefined();
  // Waiting here fixes the order of the two printed lines.
  await waitFor(() => expect(printed).toHaveBeenCalled());
  expect(() => sendLog(hostile, 'b')).not.toThrow();
  await sandbox.settled();

  expect(printed.mock.calls).toEqual([
    ['Error sending log: Error', 'Falhou'],
    ['Error sending log: undefined'],
  ]);
  // The one request is that of the first error: its failure was printed, not logged again.
  expect(logs()).toHaveLength(1);
});
