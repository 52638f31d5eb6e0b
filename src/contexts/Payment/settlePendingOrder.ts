import { finishOrder, registerAgain } from './finishOrder';
import { clearPaymentInfo, showPaymentResult, usePaymentState } from './paymentState';
import { pendingOrder, type PendingOrder, withOutcome } from './pendingOrder';
import { getOrderOutcome } from '@/services/orders/orders';
import { useCurrentCustomer } from '@/services/session/currentCustomer';
import { CALLBACK_LIMIT_MS } from '@/services/payments/transactions';
import { clock } from '@/utils/clock';

/** For this long after the callback was sent, an incomplete order may still become placed. */
const GATEWAY_WINDOW_MS = CALLBACK_LIMIT_MS + 30_000;
const POLL_MS = 3000;
/** Past the window, an order is only still unknown because the platform can't be reached. */
const SLOW_POLL_MS = 30_000;

type Settlement = 'placed' | 'notPlaced' | 'unknown';

// The absolute value keeps a device clock that was set back from blocking purchases for long.
const isOverdue = ({ sentAt, isRefused }: PendingOrder) =>
  isRefused || Math.abs(clock.now() - sentAt) > GATEWAY_WINDOW_MS;

const isCurrent = (customer: string) => useCurrentCustomer.getState() === customer;

function isAwaitingConfirmation(customer: string): boolean {
  const state = usePaymentState.getState();
  return state.paymentPending && state.customer === customer;
}

async function settle(order: PendingOrder): Promise<Settlement> {
  // Read before the request: an "incomplete" from inside the window is not final.
  const isFinal = isOverdue(order);
  const outcome =
    order.isPlaced && !isFinal
      ? undefined
      : await getOrderOutcome(order.orderIds[0]).catch(() => undefined);
  if (!isCurrent(order.customer)) return 'unknown';

  const isPlaced = order.isPlaced || outcome === 'placed' || outcome === 'unpaid';
  if (isPlaced && outcome !== 'refused') {
    await finishOrder(withOutcome(order, outcome));
    return 'placed';
  }
  const isUnknown = outcome ? outcome === 'incomplete' && !isFinal : !order.isRefused;
  if (isUnknown) return 'unknown';
  // The platform may show a refused payment's order later. It stays until another order replaces it.
  if (!order.isRefused) await pendingOrder.forget(order);
  return 'notPlaced';
}

const running = new Map<string, Promise<Settlement>>();

/** Callers that overlap share one run, so that an order is finished once. */
function settleOnce(order: PendingOrder): Promise<Settlement> {
  const [orderId] = order.orderIds;
  const run = running.get(orderId) ?? settle(order).finally(() => running.delete(orderId));
  running.set(orderId, run);
  return run;
}

let cancelPoll: (() => void) | undefined;

function pollLater(order: PendingOrder, delay = POLL_MS): void {
  cancelPoll?.();
  cancelPoll = clock.after(delay, () => void checkPendingOrder(order.customer, true));
}

/** Says that the payment is being confirmed, and keeps asking the platform until it is known. */
export function awaitConfirmation(order: PendingOrder): void {
  showPaymentResult(order.customer, { paymentPending: true });
  pollLater(order);
}

/** Checks the customer's pending order outside a placement, and shows what became of it. */
export async function checkPendingOrder(customer: string, isPoll = false): Promise<void> {
  const order = await pendingOrder.read(customer);
  // A running placement settles the order itself.
  const mayShow = () => isCurrent(customer) && !usePaymentState.getState().loadingPayment;
  if (!mayShow()) return;
  if (!order || (isPoll && order.isShown)) {
    // Another tab has settled the order, so no result will replace the sheet.
    if (isAwaitingConfirmation(customer)) clearPaymentInfo();
    return;
  }
  if (order.isClosed) return registerAgain(order);
  const delay = isOverdue(order) ? SLOW_POLL_MS : POLL_MS;
  const settlement = await settleOnce(order);
  if (!mayShow()) return;
  if (settlement === 'unknown') return isPoll ? pollLater(order, delay) : awaitConfirmation(order);
  // Only a customer who is waiting for the confirmation is told of the failure.
  if (
    settlement === 'notPlaced' &&
    (isPoll || isAwaitingConfirmation(customer) || !isOverdue(order))
  ) {
    showPaymentResult(customer, { paymentError: true });
  }
}

/**
 * Runs before every placement. Resolves to true when an earlier order stands in the way, because
 * it was placed or still may be; its sheet is then showing.
 */
export async function settlePendingOrder(customer: string): Promise<boolean> {
  cancelPoll?.();
  const order = await pendingOrder.read(customer);
  if (!order || order.isShown) return false;
  const settlement = await settleOnce(order);
  if (settlement === 'unknown') awaitConfirmation(order);
  return settlement !== 'notPlaced';
}
