import { flag, id, list, read, record, text, type ValueOf } from '../http/read';
import { sendLog } from '../admin/sendLog';
import { sameCustomer } from '../session/currentCustomer';
import { customerStore } from '../session/customerStore';
import { protocolRecord } from '../tickets/protocolRecords';
import { serialQueue } from '@/utils/serialQueue';

/** A ticket's status change, as detected by the app. */
const protocolNotification = record(
  {
    /** "protocol_<ticket id>_<time of detection in ms>". */
    id: text,
    protocolId: id,
    title: text,
    description: text,
    createdAt: text,
    isRead: flag,
    /** Always "protocol_status_changed". */
    type: text,
    /** The ticket as the ticket list returned it. */
    protocolData: protocolRecord,
  },
  'id',
  'protocolId',
  'description',
  'createdAt',
  'isRead',
);
export type ProtocolNotification = ValueOf<typeof protocolNotification>;

const LOCAL_NOTIFICATIONS_KEY = '@norvZuvido:notifications';

/** The device's ticket notifications, newest first. Never rejects. */
export async function getNotifications(): Promise<ProtocolNotification[]> {
  try {
    const stored = JSON.parse((await customerStore.get(LOCAL_NOTIFICATIONS_KEY)) ?? '[]');
    return read(list(protocolNotification), stored);
  } catch (error) {
    sendLog(error, 'getNotifications');
    return [];
  }
}

// Every change rewrites the whole list, so changes run one at a time.
const enqueue = serialQueue();

function rewrite(tag: string, edit: (all: ProtocolNotification[]) => ProtocolNotification[]) {
  const isSameCustomer = sameCustomer();
  return enqueue(async () => {
    const edited = edit(await getNotifications());
    if (isSameCustomer()) await customerStore.set(LOCAL_NOTIFICATIONS_KEY, JSON.stringify(edited));
  }).catch((error) => {
    sendLog(error, tag);
    throw error;
  });
}

export const saveNotification = (notification: ProtocolNotification) =>
  rewrite('saveNotification', (all) => [notification, ...all]);

export const markNotificationAsRead = (id: string) =>
  rewrite('markNotificationAsRead', (all) =>
    all.map((each) => (each.id === id ? { ...each, isRead: true } : each)),
  );
