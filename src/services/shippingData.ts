import { apiClient } from './http/apiClient';
import type { CheckoutAddress, LogisticsInfo, OrderForm } from './orderForm';
import { pathSegment } from '@/utils/pathSegment';

/** Where the cart goes: a postal code alone asks for prices, with `logisticsInfo` it is a choice. */
export interface ShippingAttachment {
  attachmentId?: 'shippingData';
  logisticsInfo?: LogisticsInfo[];
  address: CheckoutAddress;
}

/** Of several, the platform keeps the last: they must go out one after another. */
export async function postShippingData(
  orderFormId: string,
  attachment: ShippingAttachment,
): Promise<OrderForm> {
  const url = `api/checkout/pub/orderForm/${pathSegment(orderFormId)}/attachments/shippingData`;
  const { data } = await apiClient.post<OrderForm>(url, attachment, { timeout: 30_000 });
  return data || {};
}
