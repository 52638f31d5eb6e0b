import { apiClient } from './http/apiClient';
import { isHttpError } from '@/platform/http';
import { pathSegment } from '@/utils/pathSegment';

/** An order as the commerce platform keeps it. */
export interface CommerceOrder {
  orderId: string;
  status: string;
}

export async function getOrder(orderId: string): Promise<CommerceOrder> {
  const { data } = await apiClient.get<CommerceOrder>(
    `api/oms/pvt/orders/${pathSegment(orderId)}`,
    { timeout: 30_000 },
  );
  return data;
}

/** 'incomplete' is not final: the gateway may still be processing the payment. */
export type OrderOutcome = 'placed' | 'refused' | 'incomplete';

/** Whether the platform holds the order. Rejects when it can't be asked or gives no status. */
export async function getOrderOutcome(orderId: string): Promise<OrderOutcome> {
  try {
    const { status } = await getOrder(orderId);
    // A captive portal can answer 200 with HTML instead of an order.
    if (typeof status !== 'string') throw new Error('The response is not an order');
    if (status === 'incomplete') return 'incomplete';
    return status === 'payment-denied' || status === 'canceled' ? 'refused' : 'placed';
  } catch (error) {
    if (isHttpError(error) && error.response?.status === 404) return 'incomplete';
    throw error;
  }
}
