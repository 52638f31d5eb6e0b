import type { CommerceOrder, OrderListEntry } from '@/services/orders/orderRecords';
import { getOrderForCard } from '@/services/orders/orders';
import { useLoad } from '@/stores/useLoad';

// The list is virtual, so a card mounts again when it is scrolled back into view. Its order is kept
// for as long as its entry: reloading the list makes new entries.
const loads = new WeakMap<OrderListEntry, { request: Promise<unknown>; order?: CommerceOrder }>();

function load(entry: OrderListEntry): Promise<unknown> {
  if (!loads.has(entry)) {
    const request: Promise<unknown> = getOrderForCard(entry.orderId).then(
      (order) => loads.set(entry, { request, order }),
      () => loads.delete(entry),
    );
    loads.set(entry, { request });
  }
  return loads.get(entry)!.request;
}

/** Without an order and not loading means that the load failed. */
export function useCardOrder(entry: OrderListEntry) {
  const { isLoading } = useLoad(() => load(entry), [entry]);
  return { order: loads.get(entry)?.order, isLoading };
}
