import { sendLog } from '../admin/sendLog';
import { sameCustomer } from '../session/currentCustomer';
import { customerStore } from '../session/customerStore';
import { serialQueue } from '@/utils/serialQueue';

/** A ticket's status change, as detected by the app. */
export interface ProtocolNotification {
  /** "protocol_<ticket id>_<time of detection in ms>". */
  id: string;
  protocolId: string | number;
  title: string;
  description: string;
  createdAt: string;
  isRead: boolean;
  type: 'protocol_status_changed';
  /** The ticket as the ticket list returned it. */
  protocolData?: { id: string | number };
}

const LOCAL_NOTIFICATIONS_KEY = '@norvZuvido:notifications';

/** The device's ticket notifications, newest first. Never rejects. */
export async function getNotifications(): Promise<ProtocolNotification[]> {
  try {
    const stored = JSON.parse((await customerStore.get(LOCAL_NOTIFICATIONS_KEY)) ?? '[]');
    return stored.filter((each?: ProtocolNotification) => typeof each?.description === 'string');
  } catch (error) {
    sendLog(error, 'getNotifications');
    return [];
  }
}

// Every change rewrites the whole list, so changes run one at a time.
const enqueue = serialQueue();

function rewrite(tag: string, edit: (list: ProtocolNotification[]) => ProtocolNotification[]) {
  const isSameCustomer = sameCustomer();
  return enqueue(async () => {
    const list = edit(await getNotifications());
    if (isSameCustomer()) await customerStore.set(LOCAL_NOTIFICATIONS_KEY, JSON.stringify(list));
  }).catch((error) => {
    sendLog(error, tag);
    throw error;
  });
}

export const saveNotification = (notification: ProtocolNotification) =>
  rewrite('saveNotification', (list) => [notification, ...list]);

export const markNotificationAsRead = (id: string) =>
  rewrite('markNotificationAsRead', (list) =>
    list.map((each) => (each.id === id ? { ...each, isRead: true } : each)),
  );
