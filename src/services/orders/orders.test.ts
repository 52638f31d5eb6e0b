import { customers } from '../../../sandbox/customers/data/customers.ts';
import { getNF } from './invoices';
import {
  getOrder,
  getOrderForCard,
  getOrderList,
  getOrderListByCookie,
  getOrderWithFeed,
} from './orders';

const answer = (route: string, body: unknown) => sandbox.fault(route, { status: 200, body });
const courier = (deliveredDate: string | null, finished: boolean) => [
  { courierStatus: { deliveredDate, finished } },
];

test.each([
  [[], 'invoiced', 'Pedido Enviado', 'Pedido Enviado'],
  [[], 'window-to-cancel', 'Faturado', 'Faturado'],
  [[], undefined, 'Faturado', 'Faturado'],
  [courier('2024-03-01', true), 'canceled', 'Pedido Entregue', 'Pedido Entregue'],
  [courier('2024-03-01', false), 'invoiced', 'Faturado', 'Pedido Enviado'],
  [courier(null, true), 'invoiced', 'Faturado', 'Pedido Enviado'],
])('packages %j and feed state %s: card "%s", page "%s"', async (packages, State, card, page) => {
  answer('/oms/', { status: 'x', statusDescription: 'Faturado', packageAttachment: { packages } });
  answer('/feed/', State ? [{ State }, { State: 'payment-approved' }] : []);
  expect((await getOrderForCard('1-01')).statusDescription).toBe(card);
  expect(sandbox.requests('/feed/')).toHaveLength(packages.length ? 0 : 1);
  expect((await getOrderWithFeed('1-01')).order.statusDescription).toBe(page);
});

test('an order without its packages is a failed read', async () => {
  answer('/oms/', { orderId: '1-01', status: 'invoiced' });
  await expect(getOrder('1-01')).rejects.toThrow('The response is not');
});

test('a login or an order id cannot change the path; entries get the first id that they have', async () => {
  answer('/admin/orders/', { list: [{ marketPlaceOrderId: 'm' }, { sequence: 7 }, {}] });
  answer('/oms/', { packageAttachment: { packages: [] } });
  expect(await getOrderList('a+b/c?d#@exemplo.com', 'token', 2)).toMatchObject({
    list: [{ orderId: 'm' }, { orderId: '7' }],
    received: 3,
  });
  await getOrderWithFeed('../x?y');
  expect(sandbox.requests().map(({ route }) => route)).toEqual(
    expect.arrayContaining([
      'GET /admin/orders/a+b%2Fc%3Fd%23@exemplo.com?page=2',
      'GET /proxy/api/oms/pvt/orders/..%2Fx%3Fy',
      'GET /admin/feed/..%2Fx%3Fy',
    ]),
  );
});

test('the list also accepts the session cookies, and a shipped order has a PDF invoice', async () => {
  const { email } = customers.manyOrders;
  const { list } = await getOrderListByCookie(email, sandbox.state.sessions.start(email), 1);
  const order = await getOrder(list.find(({ status }) => status === 'invoiced')!.orderId);
  const pdf = atob(await getNF(order.packageAttachment.packages[0]!.invoiceKey!));
  expect(pdf).toMatch(/^%PDF-/);
  expect(pdf).toContain(order.orderId);
});
