import { isCancelled } from './cancellation';
import { useReadOn } from './useReadOn';
import type { CommerceOrder } from '@/services/orders/orderRecords';
import { createCustomerStore } from '@/stores/createCustomerStore';
import { clock } from '@/utils/clock';

/** For how long after a request its confirmation is awaited. The platform can also drop a request. */
const LONGEST_WAIT_MS = 5 * 60_000;

interface Cancellations {
  /** When the customer last requested one, by purchase: the platform may cancel all of its orders. */
  requestedAt: Record<string, number | undefined>;
  /** The orders whose cancellation the platform has accepted. It confirms it later. */
  accepted: string[];
}

const useCancellations = createCustomerStore<Cancellations>({
  requestedAt: {},
  accepted: [],
});

const purchaseOf = (orderId = '') => orderId.replace(/-\d+$/, '');

const mayBeConfirmed = (requestedAt = -Infinity) => clock.now() - requestedAt <= LONGEST_WAIT_MS;

/** Whether the platform is working on the order's cancellation, and would refuse a second request. */
export const useIsBeingCancelled = (orderId: string): boolean =>
  useCancellations(
    ({ accepted, requestedAt }) =>
      accepted.includes(orderId) && mayBeConfirmed(requestedAt[purchaseOf(orderId)]),
  );

/** Call after every request that may have taken effect. */
export const noteCancellation = (orderId: string, isAccepted: boolean) =>
  useCancellations.setState(({ requestedAt, accepted }) => ({
    requestedAt: { ...requestedAt, [purchaseOf(orderId)]: clock.now() },
    accepted: isAccepted ? [...accepted, orderId] : accepted,
  }));

/** Reads the order on, while its screen is focused and a cancellation may still be confirmed. */
export function useLateCancellation(order: CommerceOrder | undefined, read: () => unknown): void {
  const requestedAt = useCancellations((state) => state.requestedAt[purchaseOf(order?.orderId)]);
  const isAwaited = order !== undefined && !isCancelled(order) && mayBeConfirmed(requestedAt);
  useReadOn(isAwaited && requestedAt, read);
}
