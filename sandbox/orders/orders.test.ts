/*
 * Checks the order list and the single order over HTTP against the generated history, then calls
 * `ordersOf` directly for a cart with two sellers.
 */
import { orderFormOf } from '../checkout/orderForm.ts';
import { customers } from '../customers/data/customers.ts';
import { ordersOf } from './orders.ts';

test('lists a customer’s orders and finds each by its number', async () => {
  const { email } = customers.manyOrders;
  const token = sandbox.state.sessions.start(email);
  const ask = async (path: string) => {
    const answer = await fetch(sandbox.origin + path, {
      headers: { authorization: `Bearer ${token}` },
    });
    return answer.json();
  };
  const { list, paging } = await ask(`/admin/orders/${email}`);
  // The history has 13 rows, each with a single seller and so one order. At 5 a page that makes 3
  // pages. Adding a row changes these numbers.
  expect(paging).toEqual({ total: 13, pages: 3 });
  const order = await ask(`/proxy/api/oms/pvt/orders/${list[0].orderId}`);
  expect(order.value).toBe(list[0].totalValue);
  expect(order.value).toBeGreaterThan(0);
  expect(order.items[0].name).toMatch(/\w/);
});

test('the order of a warranty names the price of its plan, not a list price and a discount', () => {
  const cart = sandbox.state.carts.create();
  const line = { quantity: 1, attachments: [] };
  cart.lines.push(
    { ...line, uniqueId: 'mouse', sku: '7010001', seller: '1' },
    { ...line, uniqueId: 'plan', sku: '757', seller: 'assurant', manualPrice: 21590 },
  );
  const purchase = sandbox.state.purchases.open(orderFormOf(cart, sandbox.state), undefined);
  // Sellers keep the order of the cart lines, so index 1 is the order of "assurant".
  const warranty = ordersOf(purchase, sandbox.state)[1]!;
  expect(warranty).toMatchObject({ value: 21590, items: [{ price: 21590 }] });
  // Items, discounts, shipping and tax, in that order. The agreed price counts as the price of the
  // goods, which leaves a discount of 0.
  expect(warranty.totals.map(({ value }) => value)).toEqual([21590, 0, 0, 0]);
});
