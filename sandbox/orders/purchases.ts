import { randomUUID } from 'node:crypto';
import { type Cart, newId } from '../checkout/carts.ts';
import type { orderFormOf } from '../checkout/orderForm.ts';
import type { SearchIndex } from '../searchIndex.ts';

type OrderForm = ReturnType<typeof orderFormOf>;

/** Only the card data that a receipt shows is kept. */
export interface Payment {
  id: string;
  paymentSystem: string;
  group: string;
  /** Cents. */
  value: number;
  installments: number;
  firstDigits?: string;
  lastDigits?: string;
  /** Whether the gateway will refuse the card when it is charged. */
  isRefused?: boolean;
}

/** A checkout transaction. It becomes one order per seller. */
export interface Purchase {
  orderGroup: string;
  transactionId: string;
  /** The gateway callback requires both cookies. */
  cookies: [string, string];
  createdAt: string;
  /** The cart as it was ordered. */
  form: OrderForm;
  /** The profile that the cart had. */
  buyer: Cart['profile'];
  giftCards: OrderForm['paymentData']['giftCards'];
  payments: Payment[];
  /** Every status so far, newest first. */
  feed: { State: string; CurrentChange: string }[];
  /** The customer has asked to cancel. The status changes at the next `advanceOrder`. */
  isCancelRequested?: boolean;
}

export class Purchases {
  readonly all: Purchase[] = [];

  open(form: OrderForm, buyer: Cart['profile']): Purchase {
    const purchase: Purchase = {
      orderGroup: `v${100_000_000 + this.all.length}nrvs`,
      transactionId: newId().toUpperCase(),
      cookies: [
        `Vtex_CHKO_Auth=${randomUUID()}`,
        `CheckoutDataAccess=VTEX_CHK_Order_Auth=${randomUUID()}`,
      ],
      createdAt: new Date().toISOString(),
      form,
      buyer,
      giftCards: form.paymentData.giftCards,
      payments: [],
      feed: [],
    };
    this.all.push(purchase);
    moveTo(purchase, 'incomplete');
    return purchase;
  }

  /** The purchases that were completed: opened, paid and confirmed by the gateway callback. */
  get placed(): Purchase[] {
    return this.all.filter((purchase) => isPlaced(purchase));
  }

  of(part: { transactionId: string } | { orderGroup: string }): Purchase | undefined {
    const [[name, value]] = Object.entries(part) as [['orderGroup', string]];
    return this.all.find((purchase) => purchase[name] === value);
  }
}

/** The e-mail of the customer who placed the order, in lower case. */
export const buyerOf = ({ buyer }: Purchase) => String(buyer?.email).toLowerCase();

/** The purchase as the order lists show it, which miss its latest status. */
export function asListed(purchase: Purchase, index: SearchIndex): Purchase {
  const feed = purchase.feed.filter((step) => !index.misses(Date.parse(step.CurrentChange)));
  return { ...purchase, feed: feed.length ? feed : purchase.feed.slice(-1) };
}

export const statusOf = ({ feed }: Purchase) => feed[0]!.State;

/** When the purchase entered a status, or null if it never did. */
export const dateOf = ({ feed }: Purchase, status: string) =>
  feed.find(({ State }) => State === status)?.CurrentChange ?? null;

export const isPlaced = (purchase: Purchase) =>
  !['incomplete', 'payment-denied'].includes(statusOf(purchase));

export function moveTo(purchase: Purchase, State: string): void {
  purchase.feed.unshift({ State, CurrentChange: new Date().toISOString() });
}
