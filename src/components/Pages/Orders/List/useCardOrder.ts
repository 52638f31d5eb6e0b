import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useLateCancellation } from '../useCancellations';
import type { CommerceOrder, OrderListEntry } from '@/services/orders/orderRecords';
import { getOrderForCard } from '@/services/orders/orders';
import { createCustomerStore } from '@/stores/createCustomerStore';

interface Card {
  /** Stays while the order is read again. */
  order?: CommerceOrder;
  hasFailed?: boolean;
  /** The list entry for which the order was read. Missing when it must be read again. */
  entry?: OrderListEntry;
}

/**
 * By order id. The list is virtual, so a card mounts again when it is scrolled back into view. Its order
 * is read once for each entry: reloading the list makes new entries.
 */
const useCards = createCustomerStore<Record<string, Card | undefined>>({});

async function load(entry: OrderListEntry): Promise<void> {
  const { orderId } = entry;
  const former = useCards.getState()[orderId];
  if (former?.entry === entry) return;
  const card: Card = { order: former?.order, entry };
  useCards.setState({ [orderId]: card });
  const loaded: Card = await getOrderForCard(orderId).then(
    (order) => ({ order, entry }),
    () => ({ order: card.order, hasFailed: true }),
  );
  // A newer request, or the next customer, has replaced the card.
  if (useCards.getState()[orderId] === card) useCards.setState({ [orderId]: loaded });
}

/** The card reads its order when the list has the focus, and drops a response still outstanding. */
export function markForReading({ orderId }: OrderListEntry): void {
  const order = useCards.getState()[orderId]?.order;
  useCards.setState({ [orderId]: { order } });
}

export function useCardOrder(entry: OrderListEntry): Card {
  const card = useCards((cards) => cards[entry.orderId]);
  useFocusEffect(useCallback(() => void load(entry), [entry]));
  const readAgain = useCallback(() => {
    markForReading(entry);
    void load(entry);
  }, [entry]);
  useLateCancellation(card?.order, readAgain);
  return card ?? {};
}
