import type { ProductNotification } from '@/services/notifications/inboxRecords';
import { clock } from '@/utils/clock';

const FINAL_STATUS_LABELS = [
  'pedido cancelado',
  'pedido entregue',
  'cancelado',
  'entregue',
  'pedido entregue com sucesso',
  'prazo de pagamento encerrado',
];

/** How long the entry of a finished order stays in the inbox. */
const FINAL_STATUS_WINDOW_MS = 7 * 24 * 60 * 60 * 1000;

const normalize = (text = '') => text.trim().toLowerCase();

function isShown({ orderDetails, title, createdAt }: ProductNotification): boolean {
  if (orderDetails && ['', 'incomplete'].includes(normalize(orderDetails.status))) return false;
  const isFinal = FINAL_STATUS_LABELS.includes(normalize(orderDetails?.statusDescription || title));
  return !isFinal || clock.now() - Date.parse(createdAt) <= FINAL_STATUS_WINDOW_MS;
}

/** Keeps the first entry of each order. */
function uniqueNotificationsByOrder(list: ProductNotification[]): ProductNotification[] {
  const keys = list.map(({ productId, id }) => productId || id);
  return list.filter((_entry, at) => keys[at] && keys.indexOf(keys[at]) === at);
}

export const newestFirst = (a: { createdAt: string }, b: { createdAt: string }) =>
  Date.parse(b.createdAt) - Date.parse(a.createdAt) || 0;

export const countUnread = (list: ProductNotification[]) =>
  list.filter(({ isRead }) => !isRead).length;

/** Adds the `previous` entries (newer ones first) whose order the server's list lacks. */
export function mergeStoreNotifications(
  server: ProductNotification[],
  previous: ProductNotification[],
) {
  const known = new Set(server.map(({ productId }) => productId));
  const pending = uniqueNotificationsByOrder(previous).filter(
    ({ productId }) => productId && !known.has(productId),
  );
  const shown = uniqueNotificationsByOrder(
    [...pending, ...server].sort(newestFirst).filter(isShown),
  );
  return {
    optimisticNotifications: pending,
    productNotifications: shown,
    unreadProductCount: countUnread(shown),
  };
}
