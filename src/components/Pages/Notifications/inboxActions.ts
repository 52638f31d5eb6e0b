/*
 * Carries out the taps of the inbox: marking notifications read and navigating. A remote entry is
 * marked in the store first and saved afterwards, so its row changes at once, and the mark is
 * taken back when saving fails. Local ticket marks go to the store and the local notifications
 * service and are not taken back. Failures are logged here and not passed on to the screen.
 */
import type { ProtocolInboxRow } from './inboxRows';
import { notificationsBackNavigation as back } from '@/navigation/backTarget';
import type { AppNavigation } from '@/navigation/params';
import type { ProductNotification } from '@/services/notifications/inboxRecords';
import {
  markNotificationAsRead,
  type ProtocolNotification,
} from '@/services/notifications/localNotifications';
import { resolveNotificationEmail } from '@/services/notifications/notificationsAuth';
import {
  markOrderNotificationsAsRead,
  markProductNotificationAsRead,
  orderIdOf,
} from '@/services/notifications/productNotifications';
import { sendLog } from '@/services/admin/sendLog';
import {
  markProductNotificationReadInStore,
  restoreProductNotificationUnreadInStore,
} from '@/stores/notifications/sync';
import { markLocalProtocolNotificationsRead } from '@/stores/useNotificationsStore';
import { extractProtocolId } from '@/utils/protocolNotifications';

/** Resolves to whether the back end has saved the mark. */
async function saveReadMarks(productId: string): Promise<boolean> {
  // Without an email nothing is sent and the result is false, which makes both callers restore the
  // unread state.
  const email = await resolveNotificationEmail();
  if (email) await markOrderNotificationsAsRead(email, productId);
  return Boolean(email);
}

export async function markOrderRead({ isRead, productId }: ProductNotification): Promise<void> {
  // Entries already read stop here, so expanding a row again sends nothing.
  if (isRead || !productId) return;
  markProductNotificationReadInStore(productId);
  // The page does not wait for this promise, so a rejection has to end here. After one, `isSaved`
  // is whatever `sendLog` resolves to, and the restore below relies on that being falsy.
  const isSaved = await saveReadMarks(productId).catch((error) =>
    sendLog(error, 'Notifications.handleMarkProductNotificationAsRead'),
  );
  if (!isSaved) restoreProductNotificationUnreadInStore(productId);
}

async function markRemoteTicketRead(entry: ProductNotification): Promise<void> {
  const { id, productId, isRead } = entry;
  if (isRead) return;
  const log = (error: unknown) =>
    sendLog(error, 'Notifications.handleProtocolProductNotificationPress');
  // The same key and id must go to the mark and to the restore, or the restore would miss the
  // entry.
  const key = productId || extractProtocolId(entry);
  markProductNotificationReadInStore(key, id);
  // Gives true on success and the result of `log` on failure. It counts only for an entry without
  // `productId`.
  const isItemSaved = await markProductNotificationAsRead(id).then(() => true, log);
  // An entry with a reference stands for all items of that ticket, so all of them must be saved.
  const isSaved = productId ? await saveReadMarks(productId).catch(log) : isItemSaved;
  if (!isSaved) restoreProductNotificationUnreadInStore(key, id);
}

function markLocalTicketsRead(entries: ProtocolNotification[]): void {
  const ids = entries.map(({ id }) => id);
  // The store takes all ids in one call, the service one at a time. Each failure is caught
  // separately, so one does not keep the others from being marked.
  if (ids.length) markLocalProtocolNotificationsRead(ids);
  for (const id of ids) {
    markNotificationAsRead(id).catch((error) =>
      sendLog(error, 'Notifications.handleProtocolNotificationPress'),
    );
  }
}

/** Marks the row read and opens its ticket without waiting for the mark. */
export function openTicket(
  navigation: AppNavigation<'Notifications'>,
  row: ProtocolInboxRow,
): void {
  if (row.source === 'local') {
    const { protocolId: id, protocolData } = row.notification;
    markLocalTicketsRead([row.notification]);
    // A local row without a ticket id is marked read but opens nothing, while a remote one falls
    // back to the ticket list.
    if (id) navigation.navigate('ProtocolDetails', { protocol: protocolData ?? { id }, id });
    return;
  }
  // Both sides need the mark: `inboxRows` counts a merged row as read only when the remote entry
  // and its local matches are all read.
  void markRemoteTicketRead(row.notification);
  markLocalTicketsRead(row.localMatches);
  const id = extractProtocolId(row.notification);
  if (id) navigation.navigate('ProtocolDetails', { protocol: { id }, id });
  else navigation.navigate('Protocols');
}

export function openOrder(navigation: AppNavigation, entry: ProductNotification): void {
  const orderId = orderIdOf(entry);
  if (!orderId) return;
  navigation.navigate('myRequests', { screen: 'myRequestProduct', params: { orderId, back } });
}

export const openAllOrders = (navigation: AppNavigation) =>
  navigation.navigate('myRequests', { screen: 'myRequestsList', params: { back } });
