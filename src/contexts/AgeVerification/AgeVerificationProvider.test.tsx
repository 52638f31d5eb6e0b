/*
 * Checks when the age dialogs open, wait and close as customers log in, try to buy and log out.
 * `logIn` puts a record into the session, the provider reacts to it, and the tests find each
 * dialog by its title. `Shop` plays an ordinary screen whose buy button can raise a dialog and
 * whose sheet passes through the modal gate. The session outlives a single render, so it is
 * cleared before each test.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { advanceClock } from '../../../test/advanceClock';
import { settled } from '../../../test/settled';
import { customers } from '../../../sandbox/customers/data/customers.ts';
import { AgeVerificationProvider } from './AgeVerificationProvider';
import { useAgeVerificationModalGate } from './useAgeVerificationModalGate';
import { AppStartupContext } from '@/contexts/AppStartup/AppStartupContext';
import { updateUserData, useLoginSession } from '@/contexts/Login/loginSession';
import { usePurchaseRestriction } from '@/contexts/PurchaseRestriction/usePurchaseRestriction';
import { navigate, navigationRef } from '@/navigation/navigationRef';
import type { CustomerRecord } from '@/services/customers/masterData';
import { appAccount } from '@/services/session/appAccount';
import { userTokenStore } from '@/services/session/userTokenStore';
import { forgetCustomer } from '@/services/session/currentCustomer';

const { adult, company, minor, mismatch, unverified } = customers;
const DIVERGENCE = 'Precisamos confirmar seus dados';
const EXHAUSTED = 'Não conseguimos validar seus dados';
const UNDERAGE = 'Identificamos que você ainda\né menor de idade';

/** A screen with a buy button and a dialog of its own. */
function Shop() {
  const { showPurchaseRestriction } = usePurchaseRestriction();
  const [isWanted, setIsWanted] = useState(false);
  // The gate may hold the sheet back while `isWanted` stays true, so the sheet can open later
  // without a second press.
  const isOpen = useAgeVerificationModalGate(isWanted);
  return (
    <>
      <Text onPress={showPurchaseRestriction}>Comprar</Text>
      <Text onPress={() => setIsWanted(!isWanted)}>Folha</Text>
      {isOpen && <Text>Folha aberta</Text>}
    </>
  );
}

/**
 * Passing false keeps the app in its splash phase; rendering again with true ends it. There is no
 * navigator in this tree, so no home screen ever comes to the front.
 */
const shop = (isSplashFinished = true) => (
  <AppStartupContext value={{ isSplashFinished }}>
    <AgeVerificationProvider>
      <Shop />
    </AgeVerificationProvider>
  </AppStartupContext>
);

type Login = { email: string; record: CustomerRecord };

/** Sets the customer's record in the session, as a login does. */
async function logIn({ email, record }: Login, more: CustomerRecord = {}) {
  // `more` goes into the sandbox's record as well as into the session below, so that the back end
  // and the app start from the same data.
  Object.assign(
    sandbox.state.records.CL.find((each) => each.email === email)!,
    more,
  );
  // The token is saved before the record, because the record is what the provider reacts to and
  // its requests need the customer's session.
  await userTokenStore.saveToken(sandbox.state.sessions.start(email));
  await act(async () => useLoginSession.setState({ userData: { ...record, email, ...more } }));
}

const press = (text: string) => fireEvent.press(screen.getByText(text));
/**
 * After a logout `userData` is an empty string, hence the fallback to an empty object.
 */
const statusNow = () => (useLoginSession.getState().userData || {}).ageVerificationStatus;
const isGone = (text: string) => waitFor(() => expect(screen.queryByText(text)).toBeNull());

beforeEach(async () => {
  forgetCustomer();
  await appAccount.handleAuth();
});

// The last column is the title of the expected dialog, or null where none may open.
test.each<[string, Login, CustomerRecord, string | null]>([
  ['whose data differ', mismatch, {}, DIVERGENCE],
  ['without a verification status', unverified, {}, DIVERGENCE],
  ['who is blocked', mismatch, { ageVerificationStatus: 'blocked' }, EXHAUSTED],
  ['who is an adult', adult, {}, null],
  // This customer gets the notice only from a buy button.
  ['who is known to be a minor', minor, {}, null],
  ['who buys for a company', company, { ageVerificationStatus: 'mismatch' }, null],
])('after the login of a customer %s', async (_who, login, more, title) => {
  // Runs only for the blocked customer, recording three failed checks in the sandbox so that its
  // history fits the "blocked" status.
  for (let time = 0; more.ageVerificationStatus === 'blocked' && time < 3; time++) {
    sandbox.state.ageChecks.fail(String(login.record.id));
  }
  await render(shop());
  await logIn(login, more);
  if (title) {
    expect(await screen.findByText(title)).toBeVisible();
    // One login may ask for the status once at most.
    expect(sandbox.requests('age-verification/status').length).toBeLessThan(2);
  } else {
    // A dialog could still be on its way, so its absence counts only after everything has settled.
    await settled();
    for (const each of [DIVERGENCE, EXHAUSTED, UNDERAGE]) {
      expect(screen.queryByText(each)).toBeNull();
    }
  }
});

test('a status check that reveals a minor shows the underage notice', async () => {
  // The status alone would pass, but the customer comes of age only in 2999 and is therefore a
  // minor on whatever day the test runs.
  const body = { status: 'verified', ageAdultSince: '2999-01-01' };
  sandbox.fault('age-verification/status', { status: 200, body });
  await render(shop());
  await logIn(unverified);
  expect(await screen.findByText(UNDERAGE)).toBeVisible();
  await press('Entendido');
  await isGone(UNDERAGE);
});

test('the dialog opens automatically once per login, and on every attempt to buy', async () => {
  await render(shop());
  await logIn(mismatch);
  await screen.findByText(DIVERGENCE);
  await press('Agora não');
  await isGone(DIVERGENCE);
  // Changes the record without a new login, which must not open the dialog a second time.
  await act(async () => updateUserData({ firstName: 'J.' }));
  expect(screen.queryByText(DIVERGENCE)).toBeNull();

  await press('Comprar');
  expect(await screen.findByText(DIVERGENCE)).toBeVisible();
  // Logging out closes the open dialog and also ends the "once per login", so the same customer
  // sees it again after the next login.
  await act(async () => forgetCustomer());
  await isGone(DIVERGENCE);
  await logIn(mismatch);
  expect(await screen.findByText(DIVERGENCE)).toBeVisible();
});

describe('a blocked customer wants to buy', () => {
  beforeEach(async () => {
    await render(shop());
    // Only the first status request is answered with "blocked". The next one gets the sandbox's
    // own answer, which is how the end of the block is simulated.
    sandbox.fault('status', { status: 200, body: { status: 'blocked' }, times: 1 });
    await logIn(mismatch, { ageVerificationStatus: 'blocked' });
    await screen.findByText(EXHAUSTED);
    await press('Entendido');
    await isGone(EXHAUSTED);
  });

  test('after the block has ended, the divergence dialog opens', async () => {
    await press('Comprar');
    expect(await screen.findByText(DIVERGENCE)).toBeVisible();
    // The new status has to reach the session too, or the customer would still count as blocked
    // there.
    expect(statusNow()).toBe('mismatch');
  });

  test('a response that arrives after a logout is ignored', async () => {
    // Keeps the status request open across the logout, so that its response arrives when the
    // customer who caused it is gone.
    const held = sandbox.hold('age-verification/status');
    await press('Comprar');
    await act(async () => forgetCustomer());
    held.release();
    await settled();
    expect(screen.queryByText(DIVERGENCE)).toBeNull();
    // The empty string is the state without a customer; a late status written to the session would
    // show up here.
    expect(useLoginSession.getState().userData).toBe('');
  });
});

test('an age dialog and a gated modal take turns', async () => {
  await render(shop());
  await press('Folha');
  expect(screen.getByText('Folha aberta')).toBeVisible();
  // The sheet is already open when the dialog becomes due, so the dialog has to wait.
  await logIn(mismatch);
  await settled();
  expect(screen.queryByText(DIVERGENCE)).toBeNull();

  await press('Folha');
  await advanceClock(100);
  // 100 ms after the sheet has closed the dialog is still absent: there is a pause between the
  // two, and the dialog follows only after it.
  expect(screen.queryByText(DIVERGENCE)).toBeNull();
  expect(await screen.findByText(DIVERGENCE)).toBeVisible();

  // Now the roles are reversed. The sheet is wanted while the dialog is open, stays hidden, and
  // appears by itself after the same kind of pause.
  await press('Folha');
  expect(screen.queryByText('Folha aberta')).toBeNull();
  await press('Agora não');
  await advanceClock(100);
  expect(screen.queryByText('Folha aberta')).toBeNull();
  expect(await screen.findByText('Folha aberta')).toBeVisible();
});

test('the dialog of a restored session waits for the home screen and lets other modals open', async () => {
  await render(shop(false));
  await logIn(mismatch);
  await press('Folha');
  // A dialog that waits for the splash to end holds back gated modals as well.
  expect(screen.queryByText('Folha aberta')).toBeNull();
  await screen.rerender(shop());
  expect(await screen.findByText('Folha aberta')).toBeVisible();
  // With the splash over, the dialog waits for a home screen that this tree doesn't have, and that
  // wait must not block the sheet.
  expect(screen.queryByText(DIVERGENCE)).toBeNull();
});

test('a sheet left open on another screen does not hold the age dialog back', async () => {
  const Tabs = createBottomTabNavigator<any>();
  await render(
    <AgeVerificationProvider>
      <NavigationContainer ref={navigationRef}>
        <Tabs.Navigator>
          <Tabs.Screen name="carrinho" component={Shop} />
          <Tabs.Screen name="home">{() => null}</Tabs.Screen>
        </Tabs.Navigator>
      </NavigationContainer>
    </AgeVerificationProvider>,
  );
  await press('Folha');
  await logIn(mismatch);
  // A full second is far beyond the 100 ms checked in the test of taking turns, so the dialog is
  // absent because of the open sheet and the screen in front, not because of a pause.
  await advanceClock(1000);
  expect(screen.queryByText(DIVERGENCE)).toBeNull();
  // The tab navigator keeps the first screen mounted with its sheet still wanted, so the dialog
  // can open only if a sheet on a screen out of view no longer counts as blocking.
  await act(() => navigate('home'));
  expect(await screen.findByText(DIVERGENCE)).toBeVisible();
});
