import type { PaymentInfo } from './paymentState';
import type { PurchaseReport } from './reportPurchase';
import { keyValueStore } from '@/platform/keyValueStore';
import type { OrderOutcome } from '@/services/orders/orders';
import { serialQueue } from '@/utils/serialQueue';

/** An order whose payment was sent. It holds no card data, address or voucher code. */
export interface PendingOrder {
  /** The buyer's login e-mail in lower case. */
  customer: string;
  orderFormId: string;
  /** One for each seller. */
  orderIds: [string, ...string[]];
  info: PaymentInfo;
  /** The SKUs and quantities ordered. */
  lines: { id: string; quantity: number }[];
  /** When the gateway callback was sent. */
  sentAt: number;
  /** The callback or the platform has confirmed the order. */
  isPlaced?: boolean;
  /** Removed when the purchase events are sent. */
  report?: PurchaseReport;
  /** The success sheet was shown, and only the registration is outstanding. */
  isShown?: boolean;
  /** The customer has closed the success sheet. */
  isClosed?: boolean;
}

/** Adds what the platform says of the order's payment. Without an outcome nothing changes. */
export const withOutcome = (order: PendingOrder, outcome?: OrderOutcome): PendingOrder =>
  outcome ? { ...order, info: { ...order.info, isUnpaid: outcome === 'unpaid' } } : order;

const keyOf = (customer: string) => `@norvZuvido:pendingOrder:${customer}`;

/** What could not be written to storage, by customer; `undefined` is a removal that failed. */
const unsaved = new Map<string, PendingOrder | undefined>();

async function write(customer: string, order?: PendingOrder): Promise<void> {
  const key = keyOf(customer);
  try {
    await (order ? keyValueStore.set(key, JSON.stringify(order)) : keyValueStore.remove(key));
    unsaved.delete(customer);
  } catch {
    unsaved.set(customer, order);
  }
}

/** Serializes the changes that depend on the stored record. */
const inTurn = serialQueue();

/**
 * Each customer's last order, from before its gateway callback until it is fully handled. It
 * survives a restart and never expires, so that a lost response can't lead to a second order.
 * Nothing here rejects: a phone whose storage fails must still be able to buy.
 */
export const pendingOrder = {
  save: (order: PendingOrder) => write(order.customer, order),

  async read(customer: string): Promise<PendingOrder | undefined> {
    if (unsaved.has(customer)) return unsaved.get(customer);
    try {
      return JSON.parse((await keyValueStore.get(keyOf(customer))) ?? 'null') ?? undefined;
    } catch {
      return undefined;
    }
  },

  /** Leaves the record alone when a newer order has replaced it. */
  forget: ({ customer, orderIds }: PendingOrder) =>
    inTurn(async () => {
      const stored = await pendingOrder.read(customer);
      if (stored?.orderIds[0] === orderIds[0]) await write(customer);
    }),

  /** Remembers that the success sheet was closed, so that a restart does not open it again. */
  close: (customer: string) =>
    inTurn(async () => {
      const stored = await pendingOrder.read(customer);
      if (stored?.isShown) await write(customer, { ...stored, isClosed: true });
    }),
};
