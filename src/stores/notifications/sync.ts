import { setLocalProtocolNotifications, useNotificationsStore } from '../useNotificationsStore';
import { countUnread, mergeStoreNotifications } from './mergeNotifications';
import type { ProductNotification } from '@/services/notifications/inboxRecords';
import { getNotifications } from '@/services/notifications/localNotifications';
import {
  type Identity,
  resolveNotificationEmail,
} from '@/services/notifications/notificationsAuth';
import {
  getProductNotificationsCache,
  saveProductNotificationsCache,
} from '@/services/notifications/notificationsCache';
import {
  type Buyer,
  registerOrdersAndBuildOptimistic,
} from '@/services/notifications/orderRegistration';
import { loadProductNotifications } from '@/services/notifications/productNotifications';
import { sendLog } from '@/services/admin/sendLog';
import { isOtherCustomer } from '@/services/session/currentCustomer';
import { wait } from '@/utils/time';

type IsCurrent = () => boolean;

const LONGEST_REFETCH_WAIT_MS = 2000;

const { getState, setState, getInitialState } = useNotificationsStore;

const entriesInStore = () => [
  ...getState().optimisticNotifications,
  ...getState().productNotifications,
];

/** Includes the date, so that an item that the back end has updated counts as a new one. */
const entryKey = ({ id, createdAt }: ProductNotification) => `${id} ${createdAt}`;

const withReadMark = (entry: ProductNotification) =>
  getState().readEntryKeys.includes(entryKey(entry)) ? { ...entry, isRead: true } : entry;

async function persistNotificationsState(): Promise<void> {
  const state = getState();
  if (state.cacheOwnerEmail) await saveProductNotificationsCache(state.cacheOwnerEmail, state);
}

/** An entry whose summary is still loading, or could not be loaded, keeps the one in the store. */
function withKnownSummary(entry: ProductNotification): ProductNotification {
  if (entry.orderDetails !== undefined) return entry;
  const known = entriesInStore().find(({ productId }) => productId === entry.productId);
  const summary = known?.orderDetails;
  if (!summary || entryKey(known) === entryKey(entry)) return { ...entry, orderDetails: summary };
  // The title of a newer notification names a newer status than that summary.
  return { ...entry, orderDetails: { ...summary, status: entry.title, statusDescription: '' } };
}

/** The writes of one refresh or purchase. None happens after a logout or a change of customer. */
function inboxOf(owner: string | null, isSameCustomer: IsCurrent) {
  const isCurrent = () => isSameCustomer() && !(owner && isOtherCustomer(owner));

  /** Whether the store may be written. Empties it when it holds another customer's entries. */
  function claim(): boolean {
    if (!isCurrent()) return false;
    const { cacheOwnerEmail } = getState();
    if (owner && cacheOwnerEmail && cacheOwnerEmail !== owner) setState(getInitialState());
    return true;
  }

  async function ensureHydrated(): Promise<void> {
    const isNeeded = () => claim() && entriesInStore().length === 0;
    if (!owner || !isNeeded()) return;
    const cached = await getProductNotificationsCache(owner);
    // Checked again, because an overlapping refresh or purchase may have written newer entries.
    if (!cached || !isNeeded()) return;
    const lists = mergeStoreNotifications(
      cached.productNotifications,
      cached.optimisticNotifications,
    );
    setState({ ...lists, cacheOwnerEmail: owner });
  }

  async function merge(server: ProductNotification[], added: ProductNotification[] = []) {
    if (!claim()) return;
    const entries = server.map(withKnownSummary).map(withReadMark);
    const lists = mergeStoreNotifications(entries, [...added, ...entriesInStore()]);
    setState({ ...lists, cacheOwnerEmail: owner });
    await persistNotificationsState();
  }

  async function refetch(): Promise<void> {
    if (!isCurrent()) return;
    let hasFailed = false;
    try {
      await (owner ? loadProductNotifications(owner, merge) : merge([]));
    } catch (error) {
      sendLog(error, 'notifications.service.fetchProductNotifications');
      hasFailed = true;
      await merge([]);
    }
    if (isCurrent()) setState({ hasFailed });
  }

  return { isCurrent, ensureHydrated, merge, refetch };
}

export async function refresh(identity: Identity, isCurrent: IsCurrent): Promise<void> {
  const inbox = inboxOf(await resolveNotificationEmail(identity), isCurrent);
  await inbox.ensureHydrated();
  await inbox.refetch();
  const local = await getNotifications();
  if (inbox.isCurrent()) setLocalProtocolNotifications(local);
}

export async function addPurchase(orderIds: string[], buyer: Buyer, isCurrent: IsCurrent) {
  const inbox = inboxOf(await resolveNotificationEmail(buyer), isCurrent);
  await inbox.merge([], await registerOrdersAndBuildOptimistic(orderIds, buyer));
  // The result of the purchase waits for this, and a refetch can take a minute for many orders.
  await Promise.race([inbox.refetch(), wait(LONGEST_REFETCH_WAIT_MS)]);
}

const setReadMark = (isRead: boolean) => (productId?: string, id?: string) => {
  const isTarget = (entry: ProductNotification) =>
    (productId && entry.productId === productId) || entry.id === id;
  const mark = (entry: ProductNotification) => (isTarget(entry) ? { ...entry, isRead } : entry);
  const keys = entriesInStore().filter(isTarget).map(entryKey);
  const otherKeys = getState().readEntryKeys.filter((key) => !keys.includes(key));
  const productNotifications = getState().productNotifications.map(mark);
  setState({
    productNotifications,
    optimisticNotifications: getState().optimisticNotifications.map(mark),
    unreadProductCount: countUnread(productNotifications),
    readEntryKeys: isRead ? [...otherKeys, ...keys] : otherKeys,
  });
  void persistNotificationsState();
};

export const markProductNotificationReadInStore = setReadMark(true);
export const restoreProductNotificationUnreadInStore = setReadMark(false);
