import { createStore } from 'zustand';
import { openLoginForOrders } from '../openLoginForOrders';
import { awaitsCancellation, canCancelOrder, isCancelled } from '../cancellation';
import { noteCancellation } from '../useCancellations';
import { isOwnOrder } from './isOwnOrder';
import { handleRequestError } from '@/components/Shared/messages';
import { isHttpError } from '@/platform/http';
import { isResponseLost } from '@/services/http/isResponseLost';
import type { CommerceOrder, OrderStatusFeedEntry } from '@/services/orders/orderRecords';
import {
  getCancellationMinutes,
  getOrderWithFeed,
  requestCancellation,
} from '@/services/orders/orders';
import { sameCustomer } from '@/services/session/currentCustomer';
import { userTokenStore } from '@/services/session/userTokenStore';
import { clock } from '@/utils/clock';

interface OrderDetails {
  order?: CommerceOrder;
  feed: OrderStatusFeedEntry[];
  hasFailed: boolean;
  /** The customer has no order with this id. */
  isUnknown: boolean;
  canCancel: boolean;
  isCancelRequested: boolean;
}

/**
 * The state of one order's page. It can't be a `useLoad`, which keeps only the response to the
 * latest request: with responses slower than the poll's interval, none would ever be kept.
 */
export function createOrderDetails(orderId: string) {
  const store = createStore<OrderDetails>(() => ({
    feed: [],
    hasFailed: false,
    isUnknown: false,
    canCancel: false,
    isCancelRequested: false,
  }));
  let lastStarted = 0;
  let lastKept = 0;
  let isOpen = false;

  /** When the window can't be read, the button stays as it is. */
  async function checkCancellationWindow(order: CommerceOrder): Promise<boolean> {
    const { isCancelRequested, canCancel } = store.getState();
    if (isCancelRequested || !isOpen) return false;
    return getCancellationMinutes().then(
      (minutes) => canCancelOrder(order, minutes, clock.now()),
      () => canCancel,
    );
  }

  async function load(): Promise<void> {
    if (!isOpen) return;
    const request = ++lastStarted;
    store.setState({ hasFailed: false, isUnknown: false });
    try {
      const isOwn = store.getState().order !== undefined || (await isOwnOrder(orderId));
      if (!isOwn) return store.setState({ isUnknown: true });
      const { order, feed } = await getOrderWithFeed(orderId);
      const canCancel = await checkCancellationWindow(order);
      if (request < lastKept) return;
      lastKept = request;
      store.setState({ order, feed, canCancel });
    } catch {
      if (request < lastKept || !isOpen) return;
      store.setState({ hasFailed: true });
      handleRequestError('Erro ao buscar o pedido.');
    }
  }

  async function cancelRequest(): Promise<void> {
    const token = await userTokenStore.getToken().catch(() => null);
    if (!token) return openLoginForOrders();
    const isSameCustomer = sameCustomer();
    try {
      await requestCancellation(orderId, token);
    } catch (error) {
      await load();
      if (!isSameCustomer()) return;
      const { order, canCancel } = store.getState();
      if (order && (isCancelled(order) || awaitsCancellation(order, false))) return;
      // The platform takes a while to confirm a cancellation, and refuses a second request
      // meanwhile. The response to the first one may have been lost.
      const isUnknown = isResponseLost(error) || (isHttpError(error) && canCancel);
      if (isUnknown) noteCancellation(orderId, false);
      return handleRequestError(
        isUnknown
          ? 'Não foi possível confirmar o cancelamento. Confira o status do pedido.'
          : 'Não foi possível cancelar o pedido.',
      );
    }
    if (!isSameCustomer()) return;
    noteCancellation(orderId, true);
    store.setState({ isCancelRequested: true });
    await load();
  }

  /** Loads the order. Returns the function that ends the page's requests. */
  function open(): () => void {
    isOpen = true;
    void load();
    return () => void (isOpen = false);
  }

  return { store, open, load, cancelRequest };
}
