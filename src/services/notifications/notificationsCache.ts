import { list, read, record, text, type ValueOf } from '../http/read';
import { sendLog } from '../admin/sendLog';
import { customerKey } from '../session/currentCustomer';
import { productNotification } from './inboxRecords';
import { keyValueStore } from '@/platform/keyValueStore';
import { serialQueue } from '@/utils/serialQueue';

const storedLists = record(
  {
    ownerEmail: text,
    /** What the inbox shows: newest first, one entry per order. */
    productNotifications: list(productNotification),
    /** Earlier entries whose order was missing from the last response. */
    optimisticNotifications: list(productNotification),
  },
  'ownerEmail',
  'productNotifications',
  'optimisticNotifications',
);
export type NotificationLists = Omit<ValueOf<typeof storedLists>, 'ownerEmail'>;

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
    const lists = stored ? read(storedLists, JSON.parse(stored)) : undefined;
    return lists && customerKey(lists.ownerEmail) === owner ? lists : undefined;
  });

async function removeRecords(kept?: string): Promise<void> {
  const keys = await keyValueStore.keys();
  const removed = keys.filter(
    (key) => `${key}:`.startsWith(`${PRODUCT_NOTIFICATIONS_KEY}:`) && key !== kept,
  );
  await Promise.all(removed.map((key) => keyValueStore.remove(key)));
}

/** Also removes what a former customer's session has left, if it ended without a logout. */
export const saveProductNotificationsCache = (
  ownerEmail: string,
  { productNotifications, optimisticNotifications }: NotificationLists,
) =>
  attempt('saveProductNotificationsCache', async () => {
    const record = JSON.stringify({ ownerEmail, productNotifications, optimisticNotifications });
    const key = getProductNotificationsKey(ownerEmail);
    await keyValueStore.set(key, record);
    await removeRecords(key);
  });

/** Removes the record of every customer of the device. */
export const clearProductNotificationsCache = () =>
  attempt('clearProductNotificationsCache', () => removeRecords());
