import { Carts, newId } from '../checkout/carts.ts';
import { customers } from '../customers/data/customers.ts';
import { orderFormOf } from '../checkout/orderForm.ts';
import type { CatalogueState } from '../catalogue/state.ts';
import type { CheckoutState } from '../checkout/state.ts';
import type { CustomersState } from '../customers/state.ts';
import { type Purchase, Purchases } from './purchases.ts';
import type { OrdersState } from './state.ts';

type State = CatalogueState & CheckoutState & CustomersState & OrdersState;

const DAY = 24 * 60 * 60 * 1000;
const STEPS = ['order-created', 'payment-approved', 'ready-for-handling', 'invoiced', 'delivered'];

/** The SKUs of each purchase, oldest first, one a month; the last three are not delivered yet. */
const BOUGHT = ['1010001', '7010001', '9010001', '3030001', '8010001', '5010001'].flatMap((sku) => [
  [sku],
  [sku, '7010001'],
]);

const made = new WeakMap<State['purchases'], Purchase[]>();

/** The order history of the customer with many orders. */
export function formerPurchases(state: State): Purchase[] {
  const known = made.get(state.purchases);
  if (known) return known;
  const { email, record, addresses } = customers.manyOrders;
  const purchases = new Purchases();
  BOUGHT.forEach((skus, at) => {
    const monthsAgo = BOUGHT.length - at;
    const cart = new Carts().create();
    const address = { ...addresses[0]!, addressId: 'home' };
    const delivery = { selectedSla: 'Econômica', selectedDeliveryChannel: 'delivery' };
    cart.lines = [...new Set(skus)].map((sku) => ({
      uniqueId: newId(),
      sku,
      seller: '1',
      quantity: 1,
      attachments: [],
      delivery: { ...delivery, addressId: address.addressId },
    }));
    cart.profile = { ...record, email };
    cart.address = address;
    const purchase = purchases.open(orderFormOf(cart, state));
    const day = (after: number) =>
      new Date(Date.now() - monthsAgo * 30 * DAY + after * DAY).toISOString();
    purchase.orderGroup = `v${90_000_000 + at}nrvs`;
    purchase.createdAt = day(0);
    const { value } = purchase.form;
    purchase.payments = [
      { id: newId(), paymentSystem: '125', group: 'pix', value, installments: 1 },
    ];
    const steps = STEPS.slice(0, Math.min(STEPS.length, monthsAgo + 1));
    purchase.feed = steps.map((State, after) => ({ State, CurrentChange: day(after) })).reverse();
  });
  made.set(state.purchases, purchases.all);
  return purchases.all;
}
