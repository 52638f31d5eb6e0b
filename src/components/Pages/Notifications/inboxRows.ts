import type { ProtocolNotification } from '@/services/notifications/localNotifications';
import type { ProductNotification } from '@/services/notifications/inboxRecords';
import { newestFirst } from '@/stores/notifications/mergeNotifications';
import { getOrderNotificationCopy } from '@/utils/orderNotificationCopy';
import { getOrderStatusLabel } from '@/utils/orderStatusLabels';
import { isSameProtocolStatusTransition } from '@/utils/protocolNotifications';

export type ProtocolInboxRow = { key: string; createdAt: string; isRead: boolean } & (
  | { source: 'product'; notification: ProductNotification; localMatches: ProtocolNotification[] }
  | { source: 'local'; notification: ProtocolNotification }
);

const isAboutTicket = ({ title, description }: ProductNotification) =>
  /protocolo/i.test(`${title} ${description}`);

/** Splits the entries into the two sections. A ticket change reported twice becomes one row. */
export function inboxRows(remote: ProductNotification[], local: ProtocolNotification[]) {
  const reported = remote.filter(isAboutTicket).map((notification) => {
    const localMatches = local.filter((each) => isSameProtocolStatusTransition(notification, each));
    return {
      source: 'product' as const,
      key: `product-${notification.id}`,
      createdAt: notification.createdAt,
      isRead: [notification, ...localMatches].every(({ isRead }) => isRead),
      notification,
      localMatches,
    };
  });
  const localOnly = local
    .filter((each) => !reported.some(({ localMatches }) => localMatches.includes(each)))
    .map((notification) => ({
      source: 'local' as const,
      key: `local-${notification.id}`,
      createdAt: notification.createdAt,
      isRead: notification.isRead,
      notification,
    }));
  const tickets: ProtocolInboxRow[] = [...reported, ...localOnly].sort(newestFirst);
  return { orders: remote.filter((each) => !isAboutTicket(each)).sort(newestFirst), tickets };
}

/** An order row's texts. They state the order's present status, not the one that was notified. */
export function orderTexts({ title, description, productId, orderDetails }: ProductNotification) {
  const label = orderDetails?.statusDescription;
  const orderId = productId || orderDetails?.orderId;
  const copy = getOrderNotificationCopy(orderDetails?.status, label || title, orderId);
  if (copy) return copy;
  if (!label) return { title, description };
  const current = getOrderStatusLabel('', label);
  return {
    title: label,
    description: description.replace(/(status\s+)[^.]*[^.\s]/i, (_all, lead) => lead + current),
  };
}

/**
 * Text and order numbers in turn: the segments at odd positions are the order numbers. An order
 * group has digits and may have letters around them.
 */
export const splitAtOrderNumbers = (description: string) =>
  description.split(/(#[a-z]*\d+[a-z]*-\d+)/);

/** Replaces a hyphen between two letters by a non-breaking one, as in "e-mail". */
export const keepHyphenatedWords = (text: string) =>
  text.replace(/([a-zA-Z\u00c0-\u00ff])-([a-zA-Z\u00c0-\u00ff])/g, '$1\u2011$2');
