import { Purchases } from './purchases.ts';

export const createOrdersState = () => ({
  purchases: new Purchases(),
  /** Filled on first use: read it through `formerPurchases`. */
  orderHistory: new Purchases(),
  /** For how many minutes after its creation an order can be cancelled. */
  orderCancellationTime: 15,
  /** Order id to the e-mail that is notified of its status changes. */
  followedOrders: new Map<string, string>(),
});

export type OrdersState = ReturnType<typeof createOrdersState>;
