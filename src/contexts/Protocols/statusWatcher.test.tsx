/*
 * Drives the ticket watcher through the real login providers against the sandbox backend. Each
 * test logs in first, which stores a baseline list of tickets, then changes a ticket on the server
 * and triggers further checks. The results are read from three places: the stored list, the stored
 * notifications and the marks in `useProtocols`. Logging out after each test clears what these
 * share.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { customers } from '../../../sandbox/customers/data/customers.ts';
import { closeTicket, setTicketStatus } from '../../../sandbox/tickets/attendant.ts';
import { playBiometrics } from '../../../test/playBiometrics';
import { settled } from '../../../test/settled';
import { BiometricSessionProvider } from '../Login/BiometricSessionProvider';
import { handleLogout } from '../Login/handleLogout';
import { LoginProvider } from '../Login/LoginProvider';
import { keepCredentials, openSession } from '../Login/passwordLogin';
import { ProtocolsProvider } from './ProtocolsProvider';
import { checkProtocolsChanges } from './statusWatcher';
import { useProtocols } from './useProtocols';
import { getNotifications } from '@/services/notifications/localNotifications';
import { biometricSettings } from '@/services/session/biometricSettings';
import { sessionExpiryBus } from '@/services/session/sessionExpiryBus';
import { userTokenStore } from '@/services/session/userTokenStore';
import * as storage from '@/services/tickets/protocolsStorage';
import { useCurrentCustomer } from '@/services/session/currentCustomer';

const { manyOrders: bruno, adult: maria } = customers;
const PAGE = 'ms-ticket-faleconosco/tickets/?';

const wrapper = ({ children }: { children: ReactNode }) => (
  <LoginProvider>
    <BiometricSessionProvider>
      <ProtocolsProvider>{children}</ProtocolsProvider>
    </BiometricSessionProvider>
  </LoginProvider>
);

/** The password is stored after the session has started, as the login page does it. */
async function openAndLogIn() {
  const app = await renderHook(() => useProtocols(), { wrapper });
  await act(() => openSession(bruno));
  await settled();
  await act(() => keepCredentials(bruno));
  // The stored list shows that the check started by the saved password has got through. Changes
  // made before this point belong to the baseline and are not reported.
  await waitFor(async () => expect(await storage.getProtocolsList()).toHaveLength(13));
  // Token and prefill are written by hand, so that the tests on clearing have something to lose.
  await storage.saveIdToken('token');
  await storage.saveFaleConoscoPrefill({ full_name: 'Bruno Teixeira', business_type: 'B2C' });
  return app;
}

async function renew() {
  sandbox.state.sessions.expire();
  await act(() => sessionExpiryBus.renewSession());
  await settled();
}

/** Forgets what a browser keeps for one tab only. */
async function closeTab() {
  // Drops the token and the current customer without `handleLogout`, so the stored ticket data
  // stays behind.
  await userTokenStore.removeToken();
  useCurrentCustomer.setState('', true);
}

const descriptions = async () => (await getNotifications()).map(({ description }) => description);
/**
 * The order is token, ticket list, prefill, notifications; a cleared customer therefore reads
 * `[null, [], null, []]`.
 */
const stored = async () => [
  await storage.getProtocolsToken(),
  await storage.getProtocolsList(),
  await storage.getFaleConoscoPrefill(),
  await descriptions(),
];

afterEach(async () => {
  await handleLogout();
  await settled();
});

test('a status change is reported once, also when a failed check came between', async () => {
  playBiometrics({ type: 'Biometrics', answers: [true, true] });
  await biometricSettings.setEnabled(true);
  setTicketStatus(sandbox.state, 113, 'OPEN');
  const app = await openAndLogIn();
  // One request only: the check at login ended before asking for a page because no password was
  // stored yet, and saving it triggered the repeat.
  expect(sandbox.requests(PAGE).map(({ route }) => route.split('?')[1])).toEqual([
    'page=0&per_page=50&sort=created_date,desc&business_type=B2C',
  ]);
  // No ticket had a stored predecessor, so none counts as changed.
  expect(await descriptions()).toEqual([]);
  const summaries = await storage.getProtocolsList();
  expect(summaries[0]).toEqual({
    id: 113,
    ticketStatus: 'OPEN',
    subject: ['Garantia'],
    creationDate: expect.any(String),
    orderId: 'v90000000nrvs-01',
  });

  closeTicket(sandbox.state, 113);
  sandbox.fault(PAGE, { status: 500 });
  await renew();
  expect(sandbox.requests(PAGE).length).toBeGreaterThan(1);
  // The failed check must leave the old list in place, or the change from open to closed could no
  // longer be detected.
  expect(await storage.getProtocolsList()).toEqual(summaries);
  expect(await descriptions()).toEqual([]);

  sandbox.fault(PAGE, { delay: 1 });
  await renew();
  // The comparison is still with the list from before the failure, so the change is reported now.
  expect(await descriptions()).toEqual([
    'O protocolo 113 teve o seu status alterado Aberto para Fechado',
  ]);
  expect(app.result.current.changedProtocols).toEqual([113]);

  // The list now holds the closed status, so nothing differs. Started while no other check runs,
  // this one also drops the earlier marks.
  await act(async () => expect(await checkProtocolsChanges()).toBe(0));
  expect(app.result.current.changedProtocols).toEqual([]);
});

test('overlapping checks report a change once and keep its mark', async () => {
  const app = await openAndLogIn();
  closeTicket(sandbox.state, 113);
  await act(async () => {
    const checks = [1, 2, 3].map(() => checkProtocolsChanges());
    // The first call runs at once and finds the change. The second waits for it, the third shares
    // the second's run, and both see the updated list.
    expect(await Promise.all(checks)).toEqual([1, 0, 0]);
  });
  // One request from the login and two from the three calls.
  expect(sandbox.requests(PAGE)).toHaveLength(3);
  expect(await descriptions()).toHaveLength(1);
  expect(app.result.current.changedProtocols).toEqual([113]);
});

test('a logout during a check leaves nothing published or stored', async () => {
  const app = await openAndLogIn();
  closeTicket(sandbox.state, 113);
  const page = sandbox.hold(PAGE);
  await act(async () => {
    const check = checkProtocolsChanges();
    // The logout has to fall between the request and its answer, so that the check resumes with a
    // customer who is gone.
    await page.arrived;
    await handleLogout();
    page.release();
    expect(await check).toBe(false);
  });
  expect(app.result.current).toEqual({ changedProtocols: [] });
  expect(await stored()).toEqual([null, [], null, []]);
});

test('ticket data left by a session without logout is kept only for the same customer', async () => {
  const app = await openAndLogIn();
  // Unmounting removes the watcher's subscriptions, so no check alters the storage while it is
  // compared.
  await app.unmount();
  const before = await stored();
  await closeTab();
  await openSession(bruno);
  expect(await stored()).toEqual(before);
  await closeTab();
  // Another customer's session must not find the first one's data, even though no logout took
  // place.
  await openSession(maria);
  expect(await stored()).toEqual([null, [], null, []]);
});
