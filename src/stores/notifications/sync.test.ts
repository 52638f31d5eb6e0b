import AsyncStorage from '@react-native-async-storage/async-storage';
import { customers } from '../../../sandbox/customers/data/customers.ts';
import { formerPurchases } from '../../../sandbox/orders/formerPurchases.ts';
import { advanceTime } from '../../../test/clock';
import {
  refreshProductNotifications,
  syncAfterPurchase,
  useNotificationsStore,
} from '../useNotificationsStore';
import { markProductNotificationReadInStore } from './sync';
import { keyValueStore } from '@/platform/keyValueStore';
import * as local from '@/services/notifications/localNotifications';
import { fetchOrderDetails } from '@/services/notifications/orderDetails';
import { appAccount } from '@/services/session/appAccount';
import { forgetCustomer } from '@/services/session/currentCustomer';
import { customerStore } from '@/services/session/customerStore';
import { userTokenStore } from '@/services/session/userTokenStore';

const { email } = customers.adult;
const LIST = 'GET /admin/super-app/notifications';
const CACHE = `@norvZuvido:productNotifications:${encodeURIComponent(email)}`;

const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString();
const shown = () => useNotificationsStore.getState().productNotifications;
const refresh = () => refreshProductNotifications({ userLogin: email });

beforeEach(async () => {
  await AsyncStorage.clear();
  await appAccount.handleAuth();
  await userTokenStore.saveToken(sandbox.state.sessions.start(email));
});
afterEach(() => sandbox.settled());

const DELIVERED = 'Pedido entregue com sucesso';

test.each([
  ['an empty item', [{}], [{ id: 'notif-44685', title: 'Atualização de pedido', isRead: false }]],
  ['the text "true" as read mark', [{ id: 'a', isRead: 'true' }], [{ isRead: false }]],
  [
    'an older unread and a newer read item of one order',
    [
      { id: 'old', refId: '1-01', createdAt: daysAgo(2), isRead: false },
      { id: 'new', data: { id: '1-01' }, createdAt: daysAgo(1), isRead: true },
    ],
    [{ id: 'new', isRead: false }],
  ],
  [
    'finished orders leave after 7 days, open ones stay',
    [
      { id: 'open', title: 'Pedido Enviado', createdAt: daysAgo(90) },
      { id: 'old', title: DELIVERED, createdAt: daysAgo(7.1) },
      { id: 'recent', title: DELIVERED, createdAt: daysAgo(6.9) },
    ],
    [{ id: 'recent' }, { id: 'open' }],
  ],
])('the list: %s', async (_case, items, expected) => {
  sandbox.fault(LIST, { status: 200, body: { items } });
  await refresh();
  expect(shown()).toMatchObject(expected);
});

test.each([
  [email.toUpperCase(), [], 1],
  ['other@exemplo.com', [], 0],
  [email, null, 0],
])(
  'a cache of %s with the pending list %j yields %i entries',
  async (ownerEmail, pending, count) => {
    const texts = { title: 'Pedido Enviado', description: '', image: '' };
    const entry = { id: 'a', productId: '1-01', createdAt: daysAgo(1), isRead: false, ...texts };
    const productNotifications = [entry];
    const record = { ownerEmail, productNotifications, optimisticNotifications: pending };
    await keyValueStore.set(CACHE, JSON.stringify(record));
    await refresh();
    expect(shown()).toHaveLength(count);
  },
);

test('a refresh in flight does not undo a read mark, but a newer item is unread', async () => {
  const item = { id: 'a', refId: '1-01', createdAt: daysAgo(2) };
  sandbox.fault(LIST, { status: 200, body: { items: [item] } });
  await refresh();
  const summary = sandbox.hold('oms/pvt/orders', { times: 1 });
  const running = refresh();
  await summary.arrived;
  markProductNotificationReadInStore('1-01');
  summary.release();
  await running;
  expect(shown()).toMatchObject([{ id: 'a', isRead: true }]);

  const items = [{ ...item, id: 'b', createdAt: daysAgo(1) }, item];
  sandbox.fault(LIST, { status: 200, body: { items } });
  await refresh();
  expect(shown()).toMatchObject([{ id: 'b', isRead: false }]);
});

test('an order read that hangs does not hide the inbox', async () => {
  const items = ['1-01', '2-01'].map((refId) => ({ id: refId, refId, createdAt: daysAgo(1) }));
  sandbox.fault(LIST, { status: 200, body: { items } });
  const summary = sandbox.hold('oms/pvt/orders/1-01');
  const running = refresh();
  await summary.arrived;
  await sandbox.settled();
  expect(shown()).toEqual([]);
  await advanceTime(4000);
  expect(shown()).toMatchObject([{ id: '1-01' }, { id: '2-01' }]);
  summary.release();
  await running;
  expect(shown()).toHaveLength(2);
});

test('overlapping refreshes read two orders at a time, and no more after a logout', async () => {
  const items = ['1-01', '2-01', '3-01'].map((refId) => ({ id: refId, refId }));
  sandbox.fault(LIST, { status: 200, body: { items } });
  const summaries = sandbox.hold('oms/pvt/orders');
  const running = [refresh()];
  await summaries.arrived;
  running.push(refresh());
  await sandbox.settled();
  await forgetCustomer();
  summaries.release();
  await Promise.all(running);
  expect(sandbox.requests('oms/pvt/orders')).toHaveLength(2);
});

test('no order is read when the customer leaves before the list has loaded', async () => {
  sandbox.fault(LIST, { status: 200, body: { items: [{ id: 'a', refId: '1-01' }] } });
  const list = sandbox.hold(LIST);
  const running = refresh();
  await list.arrived;
  await forgetCustomer();
  list.release();
  await running;
  expect(sandbox.requests('oms/pvt/orders')).toEqual([]);
});

test.each([
  ['an order', 'oms/pvt/orders'],
  ['a list', LIST],
])('%s that took long to load does not bring back an older list', async (_name, route) => {
  const list = (id: string) =>
    sandbox.fault(LIST, { status: 200, body: { items: [{ id, refId: '1-01' }] }, times: 1 });
  list('older');
  const slow = sandbox.hold(route, { times: 1 });
  const running = [refresh()];
  await slow.arrived;
  list('newer');
  running.push(refresh());
  await sandbox.settled();
  await advanceTime(4000);
  await running[1];
  slow.release();
  await running[0];
  expect(shown()).toMatchObject([{ id: 'newer' }]);
});

test('an order that can no longer be read keeps its picture and timeline, but not its status', async () => {
  const item = { id: 'a', refId: 'v90000012nrvs-01', createdAt: daysAgo(2) };
  sandbox.fault(LIST, { status: 200, body: { items: [item] } });
  await refresh();
  const { items, timeline } = shown()[0]!.orderDetails!;
  expect([items.length, timeline.length]).toEqual([1, 2]);

  const newer = { ...item, id: 'b', createdAt: daysAgo(1), title: 'Pedido Enviado' };
  sandbox.fault(LIST, { status: 200, body: { items: [newer] } });
  sandbox.fault('oms/pvt/orders', { status: 500 });
  await refresh();
  const orderDetails = { items, timeline, status: newer.title, statusDescription: '' };
  expect(shown()).toMatchObject([{ id: 'b', orderDetails }]);
});

test('a repeated state keeps its oldest date; without the feed the order’s own dates serve', async () => {
  const purchase = { ...formerPurchases(sandbox.state).at(-1)!, orderGroup: '15' };
  sandbox.state.purchases.all.push(purchase);
  const orderId = '15-01';
  purchase.feed = ['canceled', 'window-to-cancel', 'payment-approved', 'payment-approved'].map(
    (State, at) => ({ State, CurrentChange: `2025-01-0${9 - at}` }),
  );
  const steps = (approved: string) => [
    { status: 'Pedido Realizado', date: purchase.createdAt },
    { status: 'Pagamento Aprovado', date: approved, isError: false },
    { status: 'Pedido Cancelado', date: '2025-01-09', isError: true },
  ];
  expect((await fetchOrderDetails(orderId))?.timeline).toMatchObject(steps('2025-01-06'));
  sandbox.fault('/feed/', { status: 500 });
  expect((await fetchOrderDetails(orderId))?.timeline).toMatchObject(steps('2025-01-07'));
});

test('an order whose 15 registration requests fail still gets its entry', async () => {
  sandbox.fault('POST /admin/orders', { status: 500 });
  const sync = syncAfterPurchase(['1-01'], { userLogin: email });
  for (const attempt of [1, 2, 3, 4]) {
    await sandbox.settled();
    expect(sandbox.requests('POST /admin/orders')).toHaveLength(attempt * 3);
    await advanceTime(attempt * 1000);
  }
  await sync;
  expect(sandbox.requests('POST /admin/orders')).toHaveLength(15);
  expect(shown()).toMatchObject([{ id: 'optimistic-1-01', isRead: false }]);
});

test('a purchase waits two seconds at most for the inbox, which loads on', async () => {
  sandbox.fault(LIST, { status: 200, body: { items: [{ id: 'a', createdAt: daysAgo(1) }] } });
  const list = sandbox.hold(LIST);
  const sync = syncAfterPurchase(['1-01'], { userLogin: email });
  await list.arrived;
  await advanceTime(2000);
  await sync;
  list.release();
  await sandbox.settled();
  expect(shown().map(({ id }) => id)).toContain('a');
});

test('a purchase sync resolves when the stored token cannot be read', async () => {
  jest.spyOn(userTokenStore, 'getToken').mockRejectedValueOnce(new Error('Storage is locked'));
  await expect(syncAfterPurchase(['1-01'], { userLogin: email })).resolves.toBeUndefined();
  await sandbox.settled();
  expect(sandbox.requests('superapp-logs')[0]?.body).toContain('syncAfterPurchase');
});

test('a save and a read mark of ticket notifications at the same moment both take effect', async () => {
  const texts = { description: '', createdAt: '' };
  const note = (id: string) => ({ id, protocolId: 1, ...texts, isRead: false });
  await local.saveNotification(note('a'));
  await Promise.all([local.saveNotification(note('b')), local.markNotificationAsRead('a')]);
  expect(await local.getNotifications()).toMatchObject([{ id: 'b' }, { id: 'a', isRead: true }]);

  // A damaged entry costs that entry only.
  const stored = [null, { ...note('c'), createdAt: {} }, note('d')];
  await customerStore.set('@norvZuvido:notifications', JSON.stringify(stored));
  expect(await local.getNotifications()).toEqual([note('d')]);
});
