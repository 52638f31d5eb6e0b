/*
 * Feeds the order picker: it loads the list page by page, then the details of each new order in
 * the background. The details are kept in a record by order id, apart from the pages, so a slow or
 * failed order does not hold back the list. A ref remembers which ids have been requested, and an
 * id leaves it again when its request brings nothing.
 */
import { useEffect, useRef, useState } from 'react';
import { useLoginSession } from '@/contexts/Login/loginSession';
import type { CommerceOrder } from '@/services/orders/orderRecords';
import { getOrder, getOrderFeed, getOrderListByCookie } from '@/services/orders/orders';
import { withDisplayedStatus } from '@/services/orders/orderStatus';
import { usePages } from '@/stores/usePages';
import { printError } from '@/utils/printError';

async function getOrders(page: number) {
  const { userLogin, userToken } = useLoginSession.getState();
  try {
    const { list, paging } = await getOrderListByCookie(userLogin, userToken, page);
    // Keyed by position, since two entries can have the same id.
    const items = list.map((entry, at) => ({ entry, key: `${page}.${at}` }));
    // A missing page count is taken as 1, so page 1 is then the last. With 3 pages, page 2 gives
    // false and page 3 true.
    return { items, isLast: page >= (paging.pages ?? 1) };
  } catch (error) {
    printError('Erro ao carregar pedidos:', error);
    // Thrown again after logging, so that the paging hook learns of the failure too.
    throw error;
  }
}

/** The feed is read only for an order without a package, and its failure is not the order's. */
async function fetchOrderDetails(orderId: string): Promise<CommerceOrder | undefined> {
  let order: CommerceOrder | undefined;
  try {
    order = await getOrder(orderId);
    const feed = order.packageAttachment.packages.length ? [] : await getOrderFeed(orderId);
    return withDisplayedStatus(order, feed);
  } catch (error) {
    // `order` is set only once `getOrder` has succeeded, so it tells which step failed. In the
    // later case the order is still returned, without the feed's status.
    const what = order ? 'feed de status' : `detalhes do pedido ${orderId}`;
    printError(`Erro ao buscar ${what}:`, error);
    return order;
  }
}

export function useOrderPicker() {
  const pages = usePages(getOrders, [], { keyOf: ({ key }) => key, forCustomer: true });
  const [details, setDetails] = useState<Record<string, CommerceOrder | undefined>>({});
  const requested = useRef(new Set<string>());

  // Runs once per loaded page, which is also when failed orders are requested again.
  useEffect(() => {
    const known = requested.current;
    // `add` returns the set, which is truthy, so the filter marks each id while it tests it. The
    // ids 7, 7, 8 give 7 and 8.
    const ids = pages.items
      .map(({ entry }) => entry.orderId)
      .filter((id) => !known.has(id) && known.add(id));
    void Promise.all(ids.map(fetchOrderDetails)).then((orders) => {
      const loaded = ids.flatMap((id, at) => (orders[at] ? [[id, orders[at]] as const] : []));
      ids.forEach((id, at) => orders[at] || known.delete(id));
      if (loaded.length) setDetails((former) => ({ ...former, ...Object.fromEntries(loaded) }));
    });
  }, [pages.items]);

  return { ...pages, details };
}
