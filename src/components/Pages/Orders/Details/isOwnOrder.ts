import { isInOrderList } from '@/services/orders/orders';
import { useCurrentCustomer } from '@/services/session/currentCustomer';
import { userTokenStore } from '@/services/session/userTokenStore';
import { useNotificationsStore } from '@/stores/useNotificationsStore';

/**
 * The order read accepts the app token for any order. Its id can come from a typed address, or from
 * a push message for the device's former customer. Rejects when the order list can't be read.
 */
export async function isOwnOrder(orderId: string): Promise<boolean> {
  const customer = useCurrentCustomer.getState();
  // The inbox has a new purchase before the order list does.
  const { cacheOwnerEmail, productNotifications } = useNotificationsStore.getState();
  const isInInbox = productNotifications.some(({ productId }) => productId === orderId);
  if (isInInbox && cacheOwnerEmail === customer) return true;
  return isInOrderList(customer, (await userTokenStore.getToken()) ?? '', orderId);
}
