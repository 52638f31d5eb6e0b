/*
 * Runs the age verification against the sandbox as a customer whose status starts as a mismatch.
 * The first test follows one customer through a wrong date, a correct one and a repeat; the table
 * then forces single responses to check how each status and body is translated.
 */
import { customers } from '../../../sandbox/customers/data/customers.ts';
import { appAccount } from '../session/appAccount';
import { userTokenStore } from '../session/userTokenStore';
import { getAgeVerificationStatus, validateAgeVerification } from './ageVerification';

const { mismatch: joao } = customers;

beforeEach(async () => {
  await appAccount.handleAuth();
  await userTokenStore.saveToken(sandbox.state.sessions.start(joao.email));
});

/**
 * Months count from 0, so 2 is March and the date is sent as "21031984".
 */
const submit = () => validateAgeVerification('161.803.398-05', new Date(1984, 2, 21));

test('a customer corrects his birth date', async () => {
  expect(await getAgeVerificationStatus()).toEqual({ status: 'mismatch', attemptsRemaining: 3 });
  const wrong = await validateAgeVerification('161.803.398-05', new Date(1984, 2, 1));
  expect(wrong).toEqual({ status: 'mismatch', attemptsRemaining: 2 });
  expect(await submit()).toEqual({ status: 'verified', ageAdultSince: '2002-03-21' });
  expect(await submit()).toEqual({ status: 'alreadyVerified' });
  expect(JSON.parse(sandbox.requests('validate')[1]!.body)).toEqual({
    cpf: '16180339805',
    nascimento: '21031984',
  });
});

// With status 200 the body decides, and a value it does not expect gives "unavailable". Otherwise
// the HTTP status decides, and a count that is not a number, such as '2', is dropped.
test.each([
  [200, { status: 'verified' }, { status: 'verified', ageAdultSince: null }],
  [200, { status: 'blocked' }, { status: 'blocked' }],
  [200, { status: 'conflict' }, { status: 'unavailable' }],
  [200, '', { status: 'unavailable' }],
  [404, {}, { status: 'mismatch' }],
  [409, '', { status: 'conflict' }],
  [422, { attemptsRemaining: '2' }, { status: 'mismatch' }],
  [423, '', { status: 'blocked' }],
  [500, { status: 'verified' }, { status: 'unavailable' }],
])('a response %i with %j', async (status, body, expected) => {
  sandbox.fault('/age-verification/', { status, body });
  expect(await submit()).toEqual(expected);
  // Reading the status does not use up an attempt.
  const asked = status === 200 ? expected : { status: 'unavailable' };
  expect(await getAgeVerificationStatus()).toEqual(asked);
});
