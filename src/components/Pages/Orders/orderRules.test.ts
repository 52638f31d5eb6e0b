/*
 * Checks which orders are listed, what their cards and timelines show, and when a cancellation is
 * possible or still awaited. The tables call the rules directly, without rendering a screen. Where
 * a whole order is needed, a raw record goes through `readOrder` first, so the rules get the shape
 * that it returns. The cancellation window is tested against a fixed time rather than the clock.
 */
import { awaitsCancellation, canCancelOrder } from './cancellation';
import { expectedArrival, isTimelineOpen, timelineRows } from './Details/timeline';
import { complementText } from './List/cardProducts';
import { isShownInList } from './List/orderPages';
import { formatOrderDate, itemCountText } from './orderFacts';
import { readOrder } from '@/services/orders/orderRecords';

/**
 * `fields` is spread last, so a case can replace the default creation date. Without a parcel the
 * package list holds a null, which `readOrder` must accept.
 */
const orderWith = (fields: object, parcel?: object) =>
  readOrder(
    { creationDate: 'created', packageAttachment: { packages: [parcel ?? null] }, ...fields },
    '1-01',
  );

// Only an explicit `false` makes the payment names matter. The Ame match ignores case and allows
// one space or none, but not two.
test.each([
  [undefined, 'Visa', true],
  [false, 'Visa', false],
  [false, undefined, false],
  [false, 'Vale presente, PIX', true],
  [false, 'AmeDigital', true],
  [false, 'AME digital', true],
  [false, 'Ame  Digital', false],
])('complete: %s, paid by %s: listed is %s', (orderIsComplete, paymentNames, isShown) => {
  expect(isShownInList({ orderId: '1', orderIsComplete, paymentNames })).toBe(isShown);
});

// The text is what remains of `name` after `complementName`, leading space included: "Alísio 14 16
// GB" less "Alísio 14" gives " 16 GB".
test.each([
  ['Alísio 14', ' 16 GB'],
  ['Alísio 14 16 GB', ''],
  ['Outro', ''],
  [undefined, ''],
])('the complement %p leaves %p', (complementName, text) => {
  expect(complementText({ name: 'Alísio 14 16 GB', complementName, quantity: 1 })).toBe(text);
});

// An item without a quantity counts as one: 2 + 1 + 1 = 4.
test('quantities that the platform sends as text are added up', () => {
  const items = [{ quantity: '2' }, { quantity: 1 }, {}];
  expect(itemCountText(orderWith({ items }))).toBe('4 itens');
});

const invoice = { invoiceKey: 'key', issuanceDate: 'issued' };
const byCourier = { courierStatus: { deliveredDate: 'courier', finished: true } };

// A feed entry's date is its position, so 0 is the newest.
test.each<[string, string, string[], object | undefined, string[], boolean]>([
  ['an empty feed', 'payment-pending', [], undefined, [], true],
  [
    'the invoice stands before the shipment',
    'invoiced',
    ['invoiced', 'window-to-cancel', 'payment-approved', 'order-created'],
    invoice,
    ['payment-approved 2', 'NF issued', 'invoiced 0'],
    true,
  ],
  ['no invoice row without a shipment', 'invoiced', [], invoice, [], true],
  [
    'a repeated state has its newest place and its oldest date',
    'payment-pending',
    ['payment-pending', 'payment-approved', 'payment-pending'],
    undefined,
    ['payment-approved 1', 'payment-pending 2'],
    true,
  ],
  ['cancelled in the feed', 'canceled', ['canceled'], undefined, ['canceled 0'], false],
  ['cancelled on the platform only', 'canceled', ['on-order-completed'], undefined, [], false],
  ['delivered twice', 'delivered', ['delivered'], byCourier, ['delivered courier'], false],
  ['delivered in the feed only', 'delivered', ['delivered'], undefined, ['delivered 0'], false],
])('timeline: %s', (_title, status, states, parcel, expected, isOpen) => {
  // The first row takes its date from the order, not from the feed: "order-created" stands at 3 in
  // the invoice case, yet "created" is expected.
  const order = orderWith({ status }, parcel);
  const feed = states.map((State, at) => ({ State, CurrentChange: String(at) }));
  const rows = timelineRows(order, feed);
  expect(rows.map(({ id, date }) => `${id} ${date}`)).toEqual([
    'order-created created',
    ...expected,
  ]);
  expect(isTimelineOpen(order, rows)).toBe(isOpen);
});

// 1 March 2024 is a Friday.
test.each([
  ['01', '3bd', '06/03/2024'],
  ['02', '1bd', '04/03/2024'],
  ['02', '5bd', '08/03/2024'],
  ['03', '6bd', '11/03/2024'],
  ['01', undefined, '22/03/2024'],
  ['02', 'bd', '02/03/2024'],
  ['01', '99999999999999bd', ''],
])('ordered on %s March with transit time %s, it arrives on %p', (day, transitTime, date) => {
  // Weekends are skipped: Saturday the 2nd plus one business day is Monday the 4th. A count too
  // large for a date gives an empty text.
  const shippingData = { logisticsInfo: [{ transitTime }] };
  const order = orderWith({ creationDate: `2024-03-${day}T12:00:00`, shippingData });
  expect(formatOrderDate(expectedArrival(order))).toBe(date);
});

// The limit is inclusive: 12:00 plus 15 minutes is exactly 12:15, and one millisecond earlier is
// too late. A missing date becomes NaN, which fails the comparison.
test.each([
  ['payment-approved', '2024-03-01T12:00:00Z', true],
  ['payment-approved', '2024-03-01T11:59:59.999Z', false],
  ['window-to-cancel', '2024-03-01T12:00:00.0000000', true],
  ['payment-pending', '2024-03-01T09:00:00-03:00', true],
  ['invoiced', '2024-03-01T12:10:00Z', false],
  ['payment-pending', undefined, false],
])('at 12:15 UTC a %s order of %s can be cancelled: %s', (status, creationDate, can) => {
  expect(canCancelOrder({ status, creationDate }, 15, Date.UTC(2024, 2, 1, 12, 15))).toBe(can);
});

// Either the status or the description can end the wait, even after a request made here.
test.each([
  ['cancel', 'Cancelar', false, true],
  ['payment-approved', 'Pagamento Aprovado', false, false],
  ['payment-approved', 'Pagamento Aprovado', true, true],
  ['other', 'Cancelado', true, false],
  ['canceled', 'Pedido Cancelado', true, false],
])('%s, "%s", requested here %s: polled is %s', (status, statusDescription, isRequested, polls) => {
  expect(awaitsCancellation(orderWith({ status, statusDescription }), isRequested)).toBe(polls);
});
