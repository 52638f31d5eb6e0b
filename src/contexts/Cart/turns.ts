import { withOrderFormLock } from '@/services/checkout/orderFormLock';
import { serialQueue } from '@/utils/serialQueue';

// The one rule of waiting. Work on the order form waits in up to four places, in this order: the
// queue of the quotes, the delivery queue, the cart's queue, the lock of the single writes. Only this
// file nests them. Work that has its turn must not wait for another turn: that deadlocks. The payment
// page's own runs (`coalesceRuns`) may wait for a turn, and nothing here waits for them.

/** The order form keeps the address of whichever post arrives last. */
const inDeliveryQueue = serialQueue();

const amongQuotes = serialQueue();
let quotesHeld: Promise<unknown> = Promise.resolve();

/**
 * For delivery quotes. Only one of them is in the delivery queue at a time, so that the customer's
 * choice doesn't wait for the others.
 */
export const inQuoteTurn = <Result>(work: () => Promise<Result>): Promise<Result> =>
  amongQuotes(async () => {
    await quotesHeld;
    return inDeliveryQueue(work);
  });

/** Starts no quote until `work` ends. It may wait for any turn but a quote's. */
export function holdQuotes(work: () => Promise<void>): Promise<void> {
  const done = work();
  quotesHeld = done.catch(() => undefined);
  return done;
}

/**
 * For line changes and reloads. The platform addresses lines by index, and a late response would
 * restore outdated indexes.
 */
export const inTurn = serialQueue();

/** For the delivery choice: it names the lines by index. */
export const inDeliveryTurn = <Result>(work: () => Result | Promise<Result>): Promise<Result> =>
  inDeliveryQueue(() => inTurn(work));

/**
 * For the order's placement. Everything before it ends first, and everything else waits, also in
 * other browser tabs. `work` passes the lock to its own writes.
 */
export const inPlacementTurn: typeof withOrderFormLock = (work) =>
  inDeliveryTurn(() => withOrderFormLock(work));
