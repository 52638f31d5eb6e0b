import { apiClient } from './http/apiClient';
import type { OrderForm, PaymentMethodEntry } from './orderForm';
import { pathSegment } from '@/utils/pathSegment';

/** How the cart will be paid; an empty list takes back what was said before. */
export async function postPaymentData(
  orderFormId: string,
  payments: PaymentMethodEntry[],
): Promise<OrderForm> {
  const url = `api/checkout/pub/orderForm/${pathSegment(orderFormId)}/attachments/paymentData`;
  const { data } = await apiClient.post<OrderForm>(url, { payments });
  return data || {};
}
