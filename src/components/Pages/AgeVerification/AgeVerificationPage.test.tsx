/*
 * Runs the age verification page in a real navigator against the sandbox back end. `open` signs
 * the customer in and renders the page, `type` and `press` act on it, and `validate` goes through
 * the confirmation to the response. Faults and held responses have to be set before the request
 * they concern, which for the status request means before `open`. Most tests check both what the
 * page shows and what currentRecord holds, since other parts of the app read the record.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { customers } from '../../../../sandbox/customers/data/customers.ts';
import { advanceClock } from '../../../../test/advanceClock';
import { settled } from '../../../../test/settled';
import { AgeVerificationPage } from './AgeVerificationPage';
import { currentRecord } from '@/contexts/AgeVerification/AgeVerificationContext';
import * as texts from '@/contexts/AgeVerification/ageTexts';
import { useLoginSession } from '@/contexts/Login/loginSession';
import { navigationRef } from '@/navigation/navigationRef';
import { Stack } from '@/routes/navigators';
import { appAccount } from '@/services/session/appAccount';
import { userTokenStore } from '@/services/session/userTokenStore';

const { mismatch: joao } = customers;

const PersonalData = () => null;

/**
 * The token and the login session are set before rendering because the form copies the record
 * once, on its first render. The given status replaces the one in the customer's record.
 */
async function open(ageVerificationStatus = 'mismatch') {
  await appAccount.handleAuth();
  await userTokenStore.saveToken(sandbox.state.sessions.start(joao.email));
  const userData = { ...joao.record, email: joao.email, ageVerificationStatus };
  useLoginSession.setState({ userLogin: joao.email, userData });
  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="ageVerification" component={AgeVerificationPage as never} />
        <Stack.Screen name="personalData" component={PersonalData} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await settled();
}

const type = (label: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text);
/**
 * Looks for the button at once and throws if it is missing, whereas `press` waits for it, as a
 * dialog's button needs.
 */
const button = (name: string) => screen.getByRole('button', { name });
const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }));

/**
 * The first press runs the form's rules and opens the dialog; the second sends the request. The
 * extra second lets delayed work run, such as moving the focus to the message.
 */
async function validate() {
  await press('Validar dados');
  await press('Confirmar e validar');
  await settled();
  await advanceClock(1000);
}

test('the rules run on submit only, and editing a field clears its error', async () => {
  await open();
  // Six digits are fewer than eleven, so the completeness rule answers. The date below exists but
  // lies in the future, so it fails too.
  await type('CPF', '161803');
  await type('Data de nascimento', `01/01/${new Date().getFullYear() + 1}`);
  expect(screen.queryByRole('alert')).toBeNull();
  await press('Validar dados');
  await screen.findByText(texts.INCOMPLETE_CPF_MESSAGE);

  // Eleven equal digits pass the completeness rule, so the next submit gets as far as the CPF
  // check. Editing this field leaves the birth date's error in place.
  await type('CPF', '11111111111');
  expect(screen.queryByText(/^CPF in/)).toBeNull();
  expect(screen.getByText('Data inválida.')).toBeOnTheScreen();
  await press('Validar dados');
  await screen.findByText('CPF inválido.');
  // Input that breaks a rule doesn't reach the confirmation dialog, so nothing is sent.
  expect(sandbox.requests('validate')).toEqual([]);
});

// The empty 422 body carries no count of remaining attempts, so the mismatch message stands alone
// and matches exactly.
test.each([
  [{ status: 503 }, texts.SERPRO_UNAVAILABLE_NOTICE],
  [{ status: 422, body: {} }, texts.VALIDATION_MISMATCH_MESSAGE],
  [{ status: 409, body: {} }, texts.CPF_ALREADY_LINKED_MESSAGE],
])('%j shows its message and leaves the record unchanged', async (fault, message) => {
  await open();
  sandbox.fault('validate', fault);
  await validate();
  expect(screen.getByText(message)).toBeOnTheScreen();
  expect(button('Validar dados')).toBeEnabled();
  expect(currentRecord().ageVerificationStatus).toBe('mismatch');
});

test.each([
  ['', () => {}],
  [', also if the record fails to load', () => sandbox.fault('CL/search', { status: 500 })],
])('a verification whose response was lost counts after the next attempt%s', async (_, fail) => {
  await open();
  await type('Data de nascimento', '21/03/1984');
  // The first request is carried out but its response is lost, so the page reports the service as
  // unavailable. The second attempt then learns that the customer is already verified.
  sandbox.fault('validate', { loseAnswer: true, times: 1 });
  await validate();
  expect(screen.getByText(texts.SERPRO_UNAVAILABLE_NOTICE)).toBeOnTheScreen();
  // A failing record load must not cost the result: the form stores 'verified' before it reloads
  // the session.
  fail();
  await validate();
  expect(screen.getByText(texts.ALREADY_VERIFIED_MESSAGE)).toBeOnTheScreen();
  expect(button('Continuar')).toBeEnabled();
  expect(currentRecord().ageVerificationStatus).toBe('verified');
});

test('a lifted block frees the form, and the last failed attempt blocks it again', async () => {
  // Two recorded failures leave one attempt. The back end therefore answers 'mismatch' although
  // the record says 'blocked', which lifts the block, and the failure below is the third and last.
  sandbox.state.ageChecks.fail(joao.record.id);
  sandbox.state.ageChecks.fail(joao.record.id);
  await open('blocked');
  expect(currentRecord().ageVerificationStatus).toBe('mismatch');

  await validate();
  await press('Entendido');
  await advanceClock(1000);
  expect(screen.getByText(texts.ATTEMPTS_EXHAUSTED_MESSAGE)).toBeOnTheScreen();
  expect(button('Validar dados')).toBeDisabled();
  expect(currentRecord().ageVerificationStatus).toBe('blocked');
});

test('a verified minor is told so and leaves; a late status response changes nothing', async () => {
  // Holds back a 'blocked' status until the customer has been verified, so it arrives out of date.
  const status = sandbox.hold('age-verification/status');
  sandbox.fault('age-verification/status', { status: 200, body: { status: 'blocked' } });
  await open();
  await type('CPF', '69314718050');
  // Sixteen years back gives an age of 15 or 16, depending on today's date, so the customer is a
  // minor on whatever day the test runs.
  await type('Data de nascimento', `15/01/${new Date().getUTCFullYear() - 16}`);
  await validate();
  await act(async () => status.release());
  await settled();
  // The underage dialog is open over the page and hides the message from ordinary queries.
  expect(
    screen.getByText(texts.VALIDATION_SUCCESS_MESSAGE, { includeHiddenElements: true }),
  ).toBeOnTheScreen();
  expect(currentRecord()).toMatchObject({
    document: '69314718050',
    ageVerificationStatus: 'verified',
  });

  await press('Entendido');
  // The page was the first in its stack and had no back target, so leaving resets the stack to the
  // personal data page.
  expect(navigationRef.getRootState()?.routes).toMatchObject([{ name: 'personalData' }]);
});
