import { apiClient } from './http/apiClient';
import type { GiftVoucher, OrderForm, PaymentMethodEntry } from './orderForm';
import { pathSegment } from '@/utils/pathSegment';

/** The accepted voucher as the platform takes it; missing when there is none. */
export const giftCardsOf = ([voucher]: GiftVoucher[]) =>
  voucher && [
    {
      id: voucher[0]?.id,
      redemptionCode: voucher.redemptionCode,
      inUse: true,
      isSpecialCard: false,
      provider: 'VtexGiftCard',
    },
  ];

/**
 * How the cart will be paid; an empty list takes back what was said before. The voucher goes along
 * every time: the platform forgets whatever isn't told again.
 */
export async function postPaymentData(
  orderFormId: string,
  payments: PaymentMethodEntry[],
  giftCard: GiftVoucher[] = [],
): Promise<OrderForm> {
  const url = `api/checkout/pub/orderForm/${pathSegment(orderFormId)}/attachments/paymentData`;
  const giftCards = giftCardsOf(giftCard);
  const { data } = await apiClient.post<OrderForm>(
    url,
    { payments, giftCards },
    { timeout: 30_000 },
  );
  return data || {};
}
