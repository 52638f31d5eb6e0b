import { isRecord } from '../cleanResponse';
import { sendLog } from '../sendLog';
import { customerKey } from '../session/currentCustomer';
import type { ProductNotification } from './productNotifications';
import { keyValueStore } from '@/platform/keyValueStore';
import { serialQueue } from '@/utils/serialQueue';

export interface NotificationLists {
  /** What the inbox shows: newest first, one entry per order. */
  productNotifications: ProductNotification[];
  /** Earlier entries whose order was missing from the last response. */
  optimisticNotifications: ProductNotification[];
}

/** The prefix of every customer's key. Older versions stored one list under the bare prefix. */
const PRODUCT_NOTIFICATIONS_KEY = '@norvZuvido:productNotifications';

const getProductNotificationsKey = (owner: string) =>
  `${PRODUCT_NOTIFICATIONS_KEY}:${encodeURIComponent(owner)}`;

// Queued, so that a save in progress cannot restore a record after the logout has removed it.
const enqueue = serialQueue();

/** Logs a storage failure under `tag` instead of rejecting. */
const attempt = <Result>(tag: string, work: () => Promise<Result>) =>
  enqueue(work).catch((error) => void sendLog(error, tag));

export const getProductNotificationsCache = (owner: string) =>
  attempt('getProductNotificationsCache', async (): Promise<NotificationLists | undefined> => {
    const stored = await keyValueStore.get(getProductNotificationsKey(owner));
    const record = JSON.parse(stored ?? '{}');
    const lists = [record.productNotifications, record.optimisticNotifications];
    const isValid = lists.every((list) => Array.isArray(list) && list.every(isRecord));
    return isValid && customerKey(record.ownerEmail ?? '') === owner ? record : undefined;
  });

export const saveProductNotificationsCache = (
  ownerEmail: string,
  { productNotifications, optimisticNotifications }: NotificationLists,
) =>
  attempt('saveProductNotificationsCache', async () => {
    const record = JSON.stringify({ ownerEmail, productNotifications, optimisticNotifications });
    await keyValueStore.set(getProductNotificationsKey(ownerEmail), record);
    await keyValueStore.remove(PRODUCT_NOTIFICATIONS_KEY);
  });

/** Removes the record of every customer of the device. */
export const clearProductNotificationsCache = () =>
  attempt('clearProductNotificationsCache', async () => {
    const keys = await keyValueStore.keys();
    const own = keys.filter((key) => `${key}:`.startsWith(`${PRODUCT_NOTIFICATIONS_KEY}:`));
    await Promise.all(own.map((key) => keyValueStore.remove(key)));
  });
