/*
 * Serves orders to the app: one by its number, a customer's list, the status feed, invoices,
 * notifications, cancellation, Pix status and tracking. Most handlers go through `findOrder` or
 * `allPurchases`, which cover the history as well as live purchases and build the orders afresh.
 * The list differs in that it shows purchases as the search index knows them, so it can lag behind
 * the route for a single order. A cancellation just sets a flag on the purchase; a scheduled
 * `advanceOrder` changes the status.
 */
import { Hono } from 'hono';
import { getCookie } from 'hono/cookie';
import type { Autoplay } from '../autoplay.ts';
import { settings } from '../settings.ts';
import type { CatalogueState } from '../catalogue/state.ts';
import type { CheckoutState } from '../checkout/state.ts';
import type { CustomersState } from '../customers/state.ts';
import type { IdentityState } from '../identity/state.ts';
import { invoicePdf } from './invoicePdf.ts';
import { advanceOrder, canBeCancelled } from './orderSteps.ts';
import { trackingPage } from './packages.ts';
import { asListed, buyerOf, isPlaced, statusOf } from './purchases.ts';
import { orderOf, ordersOf } from './orders.ts';
import { allPurchases } from './formerPurchases.ts';
import type { OrdersState } from './state.ts';

type State = CatalogueState & CheckoutState & CustomersState & IdentityState & OrdersState;

const PAGE = 5;

function findOrder(state: State, orderId: string) {
  // v100000000nrvs-02 belongs to the purchase v100000000nrvs. The suffix is checked by `orderOf`,
  // so an existing group with a wrong suffix is not found either.
  const [orderGroup = ''] = orderId.split('-');
  const purchase = allPurchases(state).find((each) => each.orderGroup === orderGroup);
  const order = purchase && orderOf(purchase, orderId, state);
  return order && { purchase, order };
}

/** The order routes of the platform and the admin back end. */
export function orders(state: State): Hono {
  const all = () => allPurchases(state);
  const find = (orderId: string) => findOrder(state, orderId);
  const allOrders = () => all().flatMap((purchase) => ordersOf(purchase, state));

  return (
    new Hono()
      .get('/api/oms/pvt/orders/:orderId', (c) => {
        const found = find(c.req.param('orderId'));
        return found
          ? c.json(found.order)
          : c.json({ error: { code: 'OMS007', message: 'Order Not Found' } }, 404);
      })
      .get('/orders/:login', (c) => {
        const login = c.req.param('login').toLowerCase();
        const token = (c.req.header('authorization') ?? '').replace(/^Bearer /, '');
        // A customer can list only their own orders. The token is the bearer or in the cookies.
        const user = state.sessions.userOf(token) ?? state.sessions.user(c.req.header('cookie'));
        // Without a session `user` is not a string and so differs from any login.
        if (user?.toLowerCase() !== login) {
          return c.json({ message: 'Unauthorized' }, 401);
        }
        // `asListed` has to come before the filter. A purchase whose statuses the index still
        // misses falls back to its oldest one, "incomplete", and so stays out of the list.
        // Purchases come oldest first and are reversed to show the newest first.
        const own = all()
          .map((purchase) => asListed(purchase, state.searchIndex))
          .filter((purchase) => statusOf(purchase) !== 'incomplete' && buyerOf(purchase) === login)
          .toReversed()
          .flatMap((purchase) =>
            ordersOf(purchase, state).map((order) => ({
              orderId: order.orderId,
              creationDate: order.creationDate,
              orderIsComplete: isPlaced(purchase),
              paymentNames: order.paymentNames,
              status: order.status,
              statusDescription: order.statusDescription,
              totalValue: order.value,
            })),
          );
        // Pages count from 1: page 2 starts at index 5. A page past the end gives an empty list
        // with the same totals.
        const from = (Number(c.req.query('page') ?? 1) - 1) * PAGE;
        return c.json({
          list: own.slice(from, from + PAGE),
          paging: { total: own.length, pages: Math.ceil(own.length / PAGE) },
        });
      })
      .get('/feed/:orderId', (c) => c.json(find(c.req.param('orderId'))?.purchase.feed ?? []))
      .get('/home/cancellation-time', (c) =>
        c.json({ orderCancellationTime: state.orderCancellationTime }),
      )
      .get('/nf/:invoiceKey', (c) => {
        const key = c.req.param('invoiceKey');
        // Orders that are not invoiced have no package, hence the `?.`.
        const order = allOrders().find(
          ({ packageAttachment }) => packageAttachment.packages[0]?.invoiceKey === key,
        );
        return order
          ? c.json({ body: invoicePdf(order).toString('base64') })
          : c.json({ message: 'Nota fiscal não encontrada' }, 404);
      })
      // Registers an order for status notifications.
      .post('/orders', async (c) => {
        // With the default, a missing number matches no purchase and gets the 400 below instead of
        // failing in `split`.
        const { orderId = '', email } = await c.req.json();
        if (!email || !find(orderId)) return c.json({ message: 'Pedido não encontrado' }, 400);
        // One e-mail per order: a later registration replaces the earlier one.
        state.followedOrders.set(orderId, email);
        return c.body(null, 201);
      })
  );
}

/** The routes on the store's own origin, and the courier's tracking page. */
export function storeOrders(state: State & { autoplay: Autoplay }): Hono {
  return new Hono()
    .post('/store/api/checkout/pub/orders/:orderId/user-cancel-request', async (c) => {
      // The session is expected in two cookies, one per account name, and both must lead to the
      // same user.
      const [user, sameUser] = [settings.MERCHANT_NAME.toLowerCase(), settings.VTEX_ACCOUNT_ID].map(
        (account) => state.sessions.userOf(getCookie(c, `VtexIdclientAutCookie_${account}`) ?? ''),
      );
      if (!user || user !== sameUser) return c.json({ message: 'Unauthorized' }, 401);
      const { purchase } = findOrder(state, c.req.param('orderId')) ?? {};
      // Another customer's order gets the same answer as an unknown number.
      if (!purchase || buyerOf(purchase) !== user.toLowerCase()) {
        return c.json({ message: 'Pedido não encontrado' }, 404);
      }
      const { reason } = await c.req.json();
      // Also refuses a second request, since `canBeCancelled` is false once the flag is set.
      if (!reason || !canBeCancelled(purchase, state.orderCancellationTime)) {
        return c.json({ message: 'O pedido não pode ser cancelado' }, 400);
      }
      // The flag is on the purchase, so the orders of all its sellers are cancelled together. If a
      // step from `playOrder` comes due within the 3 seconds, it sees the flag and cancels, and
      // the later call then changes nothing.
      purchase.isCancelRequested = true;
      state.autoplay.after(3000, () => advanceOrder(purchase));
      return c.body(null, 204);
    })
    .get('/store/api/io/_v/private/pix/status/:transactionId/payments/:paymentId', (c) => {
      const { transactionId, paymentId } = c.req.param();
      // Searches live purchases; a payment from the history gets a 404.
      const purchase = state.purchases.of({ transactionId });
      if (!purchase?.payments.some(({ id }) => id === paymentId)) {
        return c.json({ message: 'Pagamento não encontrado' }, 404);
      }
      // Any status other than "payment-pending" ends the wait, a cancellation included.
      return c.json({ status: statusOf(purchase) === 'payment-pending' ? 'waiting' : 'finished' });
    })
    .get('/rastreio/:orderId', (c) => {
      const found = findOrder(state, c.req.param('orderId'));
      // An unknown order and one not yet invoiced both end in the 404.
      const [parcel] = found?.order.packageAttachment.packages ?? [];
      return parcel ? c.html(trackingPage(parcel)) : c.text('Objeto não encontrado', 404);
    });
}
