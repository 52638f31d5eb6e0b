import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import type { CommerceOrder, OrderListEntry } from '@/services/orders/orderRecords';
import { getOrderForCard } from '@/services/orders/orders';
import { useLoad } from '@/stores/useLoad';

interface Card {
  order?: CommerceOrder;
  /** Missing when the order must be read, or read again. */
  request?: Promise<void>;
}

// The list is virtual, so a card mounts again when it is scrolled back into view. Its order is kept
// for as long as its entry: reloading the list makes new entries.
const cards = new WeakMap<OrderListEntry, Card>();

function cardOf(entry: OrderListEntry): Card {
  if (!cards.has(entry)) cards.set(entry, {});
  return cards.get(entry)!;
}

function load(entry: OrderListEntry): Promise<void> {
  const card = cardOf(entry);
  card.request ??= getOrderForCard(entry.orderId).then(
    (order) => void (card.order = order),
    () => void (card.request = undefined),
  );
  return card.request;
}

/**
 * The details can change the order, so its card reads it again when the list is back. A response
 * that is still outstanding is dropped.
 */
export const readAgainOnReturn = (entry: OrderListEntry) =>
  void cards.set(entry, { order: cardOf(entry).order });

/** Without an order and not loading means that the load failed. */
export function useCardOrder(entry: OrderListEntry) {
  const { isLoading, reload } = useLoad(() => load(entry), [entry]);
  useFocusEffect(
    useCallback(() => {
      if (!cardOf(entry).request) void reload();
    }, [entry, reload]),
  );
  return { order: cardOf(entry).order, isLoading };
}
