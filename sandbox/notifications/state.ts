import { seededMessages } from './data/messages.ts';

/** An item of a customer's notification list, without its read mark. */
export interface NotificationItem {
  id: string;
  title: string;
  body: string;
  image: string | null;
  createdAt: string;
  refId: string;
  data: { name: string; type: string; id: string } | null;
}

export const createNotificationsState = () => ({
  /** Items added by `notify`. Those of orders are derived from the orders' feeds. */
  notifications: [] as { email: string; item: NotificationItem }[],
  readNotifications: new Set<string>(),
  pushTokens: new Set<string>(),
  messages: seededMessages(),
});

export type NotificationsState = ReturnType<typeof createNotificationsState>;

/** Adds an item to a customer's list, for example for a ticket's status change. */
export function notify(
  state: NotificationsState,
  email: string,
  fields: Pick<NotificationItem, 'title' | 'body' | 'refId'> & Partial<NotificationItem>,
): void {
  const id = `n${state.notifications.length + 1}`;
  const item = { id, image: null, data: null, createdAt: new Date().toISOString(), ...fields };
  state.notifications.push({ email: email.toLowerCase(), item });
}
