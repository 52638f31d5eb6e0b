/*
 * Compares the customer's newest tickets with the stored list, and turns each changed status into
 * a stored notification and a mark in `useProtocols`. A run fetches, compares, publishes the marks
 * and finally stores the fetched tickets as the next baseline. `latest` and `unfinished` queue the
 * checks, so that two runs never overlap. A run that fails, or that is stopped by a new run number
 * or a change of customer, yields false.
 */
import { useLoginSession } from '../Login/loginSession';
import { currentRunNumber, useProtocols } from './useProtocols';
import {
  type ProtocolNotification,
  saveNotification,
} from '@/services/notifications/localNotifications';
import { sendLog } from '@/services/admin/sendLog';
import { biometricCredentials } from '@/services/session/biometricCredentials';
import { sameCustomer } from '@/services/session/currentCustomer';
import {
  businessTypeOf,
  type ProtocolId,
  type ProtocolRecord,
} from '@/services/tickets/protocolRecords';
import { protocolsAuthService } from '@/services/tickets/protocolsAuthService';
import { protocolsServices } from '@/services/tickets/protocolsServices';
import { getProtocolsList, saveProtocolsList } from '@/services/tickets/protocolsStorage';
import { getProtocolStatusLabel } from '@/services/tickets/protocolStatus';
import { addLocalProtocolNotification } from '@/stores/useNotificationsStore';
import { clock } from '@/utils/clock';

/** The number of changed tickets, or false when the run did not complete. */
type Outcome = number | false;

function notificationOf(ticket: ProtocolRecord, formerStatus?: string): ProtocolNotification {
  const [from, to] = [formerStatus, ticket.ticketStatus].map(getProtocolStatusLabel);
  const now = clock.now();
  return {
    id: `protocol_${ticket.id}_${now}`,
    protocolId: ticket.id,
    title: 'Status do protocolo atualizado',
    description: `O protocolo ${ticket.id} teve o seu status alterado ${from} para ${to}`,
    createdAt: new Date(now).toISOString(),
    isRead: false,
    type: 'protocol_status_changed',
    protocolData: ticket,
  };
}

/** The 50 newest tickets, or undefined without credentials, a token or a page. */
async function fetchNewest(): Promise<ProtocolRecord[] | undefined> {
  const { userToken, userData } = useLoginSession.getState();
  const credentials = userToken && userData && (await biometricCredentials.read());
  if (!credentials) return undefined;
  const { email: username, password } = credentials;
  const { idToken: token } = await protocolsAuthService.login({ username, password });
  if (!token) return undefined;
  const business_type = businessTypeOf(userData);
  const page = await protocolsServices.getAllProtocols({ token, per_page: 50, business_type });
  // A page without embedded tickets is an empty list and lets the run complete; a missing page
  // makes it incomplete.
  return page ? (page._embedded?.ticketFaleConoscoPageableResourceList ?? []) : undefined;
}

async function run(keepsMarks: boolean): Promise<Outcome> {
  // Both are taken before the first await, so a logout or another login during the run shows up as
  // a difference.
  const runNumber = currentRunNumber();
  const isSameCustomer = sameCustomer();
  const isStopped = () => runNumber !== currentRunNumber() || !isSameCustomer();
  try {
    const protocols = await fetchNewest();
    if (!protocols) return false;
    const summaries = await getProtocolsList();
    const changed: ProtocolId[] = [];
    for (const ticket of protocols) {
      if (isStopped()) return false;
      const former = summaries.find(({ id }) => id === ticket.id);
      // A ticket without a stored predecessor is new, not changed, so a first check reports
      // nothing.
      if (!former || former.ticketStatus === ticket.ticketStatus) continue;
      changed.push(ticket.id);
      const notification = notificationOf(ticket, former.ticketStatus);
      await saveNotification(notification);
      // Storing the notification takes time in which the customer may have logged out, hence the
      // second test.
      if (!isStopped()) addLocalProtocolNotification(notification);
    }
    if (isStopped()) return false;
    const kept = keepsMarks ? useProtocols.getState().changedProtocols : [];
    useProtocols.setState({ changedProtocols: [...new Set([...kept, ...changed])] });
    // Stored last: until here the old list remains the baseline, so a run whose fetch failed loses
    // no change.
    await saveProtocolsList(protocols);
    return changed.length;
  } catch (error) {
    sendLog(error, 'checkProtocolsChanges');
    return false;
  }
}

let latest: Promise<Outcome> = Promise.resolve(false);
let unfinished = 0;

/**
 * Runs one check at a time; calls during a run share one more run after it. A renewal calls twice,
 * so that further run keeps the first one's marks. Never rejects.
 */
export function checkProtocolsChanges(): Promise<Outcome> {
  // With three calls in a row, the first starts at once and the second is chained behind it, which
  // makes `unfinished` 2. The third gets the second's promise.
  if (unfinished > 1) return latest;
  const next = unfinished ? latest.then(() => run(true)) : run(false);
  unfinished += 1;
  // The count drops on failure too, and a chained run starts only after that.
  latest = next.finally(() => (unfinished -= 1));
  return latest;
}

/**
 * Compares with false strictly, because 0 means a completed check without changes, which needs no
 * repeat.
 */
export const repeatIncompleteCheck = async (): Promise<Outcome> =>
  (await latest) === false ? checkProtocolsChanges() : latest;
