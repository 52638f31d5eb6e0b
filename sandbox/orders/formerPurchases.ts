/*
 * Builds a table of past purchases for one customer and puts them before the purchases made while
 * the sandbox runs. Each row becomes a cart that goes through `orderFormOf` and `Purchases.open`
 * like a live checkout; its group, dates, payment and feed are then overwritten so that it lies in
 * the past. The result stays in `state.orderHistory`, so the first call does the work and later
 * calls return the same objects.
 */
import { Carts, newId } from '../checkout/carts.ts';
import { customers } from '../customers/data/customers.ts';
import { orderFormOf } from '../checkout/orderForm.ts';
import type { CatalogueState } from '../catalogue/state.ts';
import type { CheckoutState } from '../checkout/state.ts';
import type { CustomersState } from '../customers/state.ts';
import type { Payment, Purchase } from './purchases.ts';
import type { OrdersState } from './state.ts';

type State = CatalogueState & CheckoutState & CustomersState & OrdersState;

const DAY = 24 * 60 * 60 * 1000;
/**
 * Each list extends the one before, oldest status first, so a row spells out just the steps that
 * differ.
 */
const PENDING = ['order-created', 'payment-pending'];
const PAID = [...PENDING, 'payment-approved'];
const PREPARED = [...PAID, 'window-to-cancel', 'ready-for-handling'];
const SENT = [...PREPARED, 'invoiced'];

const PIX = { paymentSystem: '125', group: 'instantPaymentPaymentGroup', installments: 1 };
const BOLETO = { paymentSystem: '6', group: 'bankInvoicePaymentGroup', installments: 1 };
const WALLET = { paymentSystem: '95', group: 'AmeDigitalPaymentGroup', installments: 1 };
const CARD = { group: 'creditCardPaymentGroup', installments: 10 };
const VISA = { ...CARD, paymentSystem: '2', firstDigits: '411111', lastDigits: '1111' };
const MASTER = { ...CARD, paymentSystem: '4', firstDigits: '555555', lastDigits: '4444' };

/**
 * The last of `statuses` is the current one, the reverse of the order in `Purchase.feed`.
 */
type Row = [daysAgo: number, skus: string[], Omit<Payment, 'id' | 'value'>, statuses: string[]];

/** Oldest first. Every status is the current one of some purchase. */
const HISTORY: Row[] = [
  [300, ['1010001'], VISA, [...SENT, 'delivered']],
  [200, ['1010001', '7010001'], PIX, [...PENDING, 'payment-denied']],
  [120, ['7010001'], BOLETO, [...PENDING, 'canceled']],
  [9, ['7010001'], PIX, ['order-created']],
  [8, ['9010001'], PIX, ['order-created', 'on-order-completed']],
  [7, ['9010001', '7010001'], MASTER, [...PAID, 'authorize-fulfillment']],
  [6, ['3030001'], WALLET, [...PAID, 'window-to-cancel']],
  [5.5, ['3030001', '7010001'], PIX, [...PREPARED, 'ready-for-invoicing']],
  [5, ['8010001', '7010001'], VISA, [...SENT, 'delivered']],
  [4, ['8010001'], MASTER, SENT],
  [3, ['5010001'], PIX, PREPARED],
  [2, ['5010001', '7010001'], WALLET, PAID],
  [1, ['9010001'], BOLETO, PENDING],
];

/** The order history of the customer with many orders. */
export function formerPurchases(state: State): Purchase[] {
  const purchases = state.orderHistory;
  // A second fill would double the history. The dates are thus counted back from the first call,
  // not from the current one.
  if (purchases.all.length) return purchases.all;
  const { email, record, addresses } = customers.manyOrders;
  HISTORY.forEach(([daysAgo, skus, payment, statuses], at) => {
    const cart = new Carts().create();
    const address = {
      ...addresses[0]!,
      addressId: 'home',
      country: 'BRA',
      receiverName: `${record.firstName} ${record.lastName}`,
    };
    const delivery = { selectedSla: 'Econômica', selectedDeliveryChannel: 'delivery' };
    cart.lines = skus.map((sku) => ({
      uniqueId: newId(),
      sku,
      seller: '1',
      quantity: 1,
      attachments: [],
      delivery: { ...delivery, addressId: address.addressId },
    }));
    cart.profile = { ...record, email };
    cart.address = address;
    const purchase = purchases.open(orderFormOf(cart, state), cart.profile);
    // Statuses are half a day apart. In the row of 5 days ago, "delivered" has index 6, so it
    // falls 3 days after creation, 2 days ago. A row needs `daysAgo` above half its last index, or
    // its feed runs into the future.
    const day = (after: number) =>
      new Date(Date.now() - daysAgo * DAY + (after * DAY) / 2).toISOString();
    // `open` numbers both `Purchases` from 100000000, so a history left with those numbers would
    // clash with live purchases. Here the groups run from v90000000nrvs to v90000012nrvs.
    purchase.orderGroup = `v${90_000_000 + at}nrvs`;
    purchase.createdAt = day(0);
    const { value } = purchase.form;
    purchase.payments = [{ id: newId(), value, ...payment }];
    // Replaces the "incomplete" entry that `open` made. Reversed because `statusOf` reads the
    // first entry.
    purchase.feed = statuses
      .map((State, after) => ({ State, CurrentChange: day(after) }))
      .reverse();
  });
  return purchases.all;
}

/** Oldest first. */
export const allPurchases = (state: State) => [...formerPurchases(state), ...state.purchases.all];
