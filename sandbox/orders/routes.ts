import { Hono } from 'hono';
import type { CatalogueState } from '../catalogue/state.ts';
import type { CheckoutState } from '../checkout/state.ts';
import type { CustomersState } from '../customers/state.ts';
import type { IdentityState } from '../identity/state.ts';
import { isPlaced, statusOf } from './purchases.ts';
import { orderOf, ordersOf } from './orders.ts';
import { formerPurchases } from './formerPurchases.ts';
import type { OrdersState } from './state.ts';

type State = CatalogueState & CheckoutState & CustomersState & IdentityState & OrdersState;

const PAGE = 5;

/** The order routes of the platform and the admin back end. */
export function orders(state: State): Hono {
  const all = () => [...formerPurchases(state), ...state.purchases.all];
  const find = (orderId: string) => {
    const [orderGroup = ''] = orderId.split('-');
    const purchase = all().find((each) => each.orderGroup === orderGroup);
    const order = purchase && orderOf(purchase, orderId, state);
    return order && { purchase, order };
  };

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
        // A customer can list only their own orders.
        if (state.sessions.userOf(token)?.toLowerCase() !== login) {
          return c.json({ message: 'Unauthorized' }, 401);
        }
        const own = all()
          .filter(
            (purchase) =>
              statusOf(purchase) !== 'incomplete' &&
              String(purchase.form.clientProfileData?.email).toLowerCase() === login,
          )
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
        const from = (Number(c.req.query('page') ?? 1) - 1) * PAGE;
        return c.json({
          list: own.slice(from, from + PAGE),
          paging: { total: own.length, pages: Math.ceil(own.length / PAGE) },
        });
      })
      .get('/feed/:orderId', (c) => c.json(find(c.req.param('orderId'))?.purchase.feed ?? []))
      // Registers an order for status notifications.
      .post('/orders', async (c) => {
        const { orderId = '', email } = await c.req.json();
        if (!email || !find(orderId)) return c.json({ message: 'Pedido não encontrado' }, 400);
        state.followedOrders.set(orderId, email);
        return c.body(null, 201);
      })
  );
}
