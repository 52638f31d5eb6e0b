/*
 * Builds the customer's notification list on each request from two sources: the status changes of
 * orders, and the items added to `state.notifications`. Nothing is stored for the order items;
 * only the ids of read ones are kept, and they are matched when the list is built.
 */
import { Hono } from 'hono';
import { formerPurchases } from '../orders/formerPurchases.ts';
import { ordersOf } from '../orders/orders.ts';
import { buyerOf } from '../orders/purchases.ts';
import type { NotificationItem, NotificationsState } from './state.ts';

/**
 * Takes in whatever state `formerPurchases` needs, so it follows that function's signature.
 */
type State = NotificationsState & Parameters<typeof formerPurchases>[0];

const DAY = 24 * 60 * 60 * 1000;
const KEPT_DAYS = 45;

/** The statuses that are announced to the customer. */
const LABELS: Record<string, string> = {
  'order-created': 'Pedido Realizado',
  'payment-pending': 'Aguardando Pagamento',
  'payment-approved': 'Pagamento Aprovado',
  'payment-denied': 'Pagamento não aprovado',
  'ready-for-handling': 'Preparando Pedido',
  invoiced: 'Pedido Enviado',
  delivered: 'Pedido Entregue',
  canceled: 'Pedido Cancelado',
};

/** One item for each status change of the orders that are registered for this customer. */
function orderItems(state: State, email: string): NotificationItem[] {
  // Kept in a variable because `former.includes` below compares by identity and needs the very
  // objects that are listed here.
  const former = formerPurchases(state);
  const purchases = [...former, ...state.purchases.all].filter(
    (purchase) => buyerOf(purchase) === email,
  );
  // Former purchases always count, others only for orders in `followedOrders`. Each order of a
  // purchase repeats the purchase's feed under its own id, and statuses without a label are
  // dropped. The item id joins order and status, so it is the same at every request and a read
  // mark continues to fit.
  return purchases.flatMap((purchase) =>
    ordersOf(purchase, state)
      .filter(({ orderId }) => former.includes(purchase) || state.followedOrders.has(orderId))
      .flatMap(({ orderId }) =>
        purchase.feed
          .filter(({ State }) => LABELS[State])
          .map(({ State, CurrentChange }) => ({
            id: `${orderId}.${State}`,
            title: LABELS[State]!,
            body: `Seu pedido #${orderId} encontra-se com status ${LABELS[State]}.`,
            image: null,
            createdAt: CurrentChange,
            refId: orderId,
            data: { name: 'order', type: 'redirect', id: orderId },
          })),
      ),
  );
}

/** The notification list of the admin back end. */
export function notifications(state: State): Hono {
  return new Hono()
    .get('/super-app/notifications/:email', (c) => {
      const email = c.req.param('email');
      const added = state.notifications.filter((each) => each.email === email);
      // Items of 45 days or older drop out, as does one with an unreadable date, since NaN is
      // never less. Sorting compares the dates as text, newest first, which relies on a uniform
      // ISO format.
      const items = [...orderItems(state, email), ...added.map(({ item }) => item)]
        .filter(({ createdAt }) => Date.now() - Date.parse(createdAt) < KEPT_DAYS * DAY)
        .map((item) => ({ ...item, isRead: state.readNotifications.has(item.id) }))
        .sort((a, b) => b.createdAt.localeCompare(a.createdAt));
      return c.json({ items });
    })
    .patch('/super-app/notifications/read/:id', (c) => {
      // The id is stored without a check that such an item exists.
      state.readNotifications.add(c.req.param('id'));
      return c.body(null, 204);
    });
}

/** The proxy's registration of a device's push token. */
export const pushTokens = (state: NotificationsState): Hono =>
  new Hono().get('/fcm/token/:token', (c) => {
    state.pushTokens.add(c.req.param('token'));
    return c.json({ registered: true });
  });
