import { withOrderFormLock } from '@/services/checkout/orderFormLock';
import { serialQueue } from '@/utils/serialQueue';

// The one rule of waiting. Work on the order form waits in up to three places, in this order: the
// delivery queue, the cart's queue, the lock of the single writes. Only this file nests them. Work
// that has its turn must not wait for another turn: that deadlocks. The payment page's own runs
// (`coalesceRuns`) may wait for a turn, and nothing here waits for them.

/** For delivery quotes. The order form keeps the address of whichever post arrives last. */
export const inQuoteTurn = serialQueue();

/**
 * For line changes and reloads. The platform addresses lines by index, and a late response would
 * restore outdated indexes.
 */
export const inTurn = serialQueue();

/** For the delivery choice: it follows the quotes, and it names the lines by index. */
export const inDeliveryTurn = <Result>(work: () => Result | Promise<Result>): Promise<Result> =>
  inQuoteTurn(() => inTurn(work));

/**
 * For the order's placement. Everything before it ends first, and everything else waits, also in
 * other browser tabs. `work` passes the lock to its own writes.
 */
export const inPlacementTurn: typeof withOrderFormLock = (work) =>
  inDeliveryTurn(() => withOrderFormLock(work));
