import { create } from 'zustand';
import type { ProtocolNotification } from '@/services/notifications/localNotifications';
import type { Identity } from '@/services/notifications/notificationsAuth';
import {
  clearProductNotificationsCache,
  type NotificationLists,
} from '@/services/notifications/notificationsCache';
import type { Buyer } from '@/services/notifications/orderRegistration';
import { sendLog } from '@/services/admin/sendLog';
import { onCustomerLeft, sameCustomer } from '@/services/session/currentCustomer';
import { SESSION_EXPIRED_EVENT } from '@/services/session/sessionExpiryBus';
import { sessionStart } from '@/services/session/sessionStart';
import { events } from '@/utils/events';

// This file is part of the first load. The requests and merge rules are in ./notifications.

interface Inbox extends NotificationLists {
  /** The e-mail of the customer whose entries these are. */
  cacheOwnerEmail: string | null;
  unreadProductCount: number;
  /** The entries marked read in this session. A response in flight still has them as unread. */
  readEntryKeys: string[];
  /** Whether the last request for the list failed. */
  hasFailed: boolean;
  /** The ticket changes that the app detected, newest first. */
  localProtocolNotifications: ProtocolNotification[];
}

export const useNotificationsStore = create<Inbox>(() => ({
  cacheOwnerEmail: null,
  unreadProductCount: 0,
  productNotifications: [],
  optimisticNotifications: [],
  readEntryKeys: [],
  hasFailed: false,
  localProtocolNotifications: [],
}));

const { getState, setState, getInitialState } = useNotificationsStore;

const loadSync = () => import('./notifications/sync');

/** Loads the cache, then the back end's list. Never rejects. */
export async function refreshProductNotifications(identity: Identity = {}): Promise<void> {
  const isCurrent = sameCustomer();
  try {
    await (await loadSync()).refresh(identity, isCurrent);
  } catch (error) {
    sendLog(error, 'refreshProductNotifications');
    if (isCurrent()) setState({ hasFailed: true });
  }
}

/** Registers the new orders and adds them to the inbox. Never rejects: they are already paid. */
export async function syncAfterPurchase(orderIds: string[], buyer: Buyer): Promise<void> {
  const isCurrent = sameCustomer();
  try {
    await (await loadSync()).addPurchase(orderIds, buyer, isCurrent);
  } catch (error) {
    sendLog(error, 'syncAfterPurchase');
  }
}

// The next three change the store only; services/notifications/localNotifications writes to the device.

export const setLocalProtocolNotifications = (list: ProtocolNotification[]) =>
  setState({ localProtocolNotifications: list });

export function addLocalProtocolNotification(notification: ProtocolNotification): void {
  const list = getState().localProtocolNotifications;
  if (list.some(({ id }) => id === notification.id)) return;
  setLocalProtocolNotifications([notification, ...list]);
}

export const markLocalProtocolNotificationsRead = (ids: string[]) =>
  setLocalProtocolNotifications(
    getState().localProtocolNotifications.map((each) =>
      ids.includes(each.id) ? { ...each, isRead: true } : each,
    ),
  );

async function clearProductNotifications(): Promise<void> {
  setState(getInitialState());
  await clearProductNotificationsCache();
}

sessionStart.onSessionStart(refreshProductNotifications);
onCustomerLeft(clearProductNotifications);
events.on(SESSION_EXPIRED_EVENT, clearProductNotifications);
