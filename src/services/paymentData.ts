import {
  type GiftVoucher,
  type OrderForm,
  orderFormUrl,
  type PaymentMethodEntry,
  postToCart,
} from './orderForm';
import type { OrderFormLock } from './orderFormLock';

/** The accepted voucher as the platform takes it; missing when there is none. */
const giftCardsOf = ([voucher]: GiftVoucher[]) =>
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
export const postPaymentData = (
  orderFormId: string,
  payments: PaymentMethodEntry[],
  giftCard: GiftVoucher[] = [],
  lock?: OrderFormLock,
): Promise<OrderForm> =>
  postToCart(
    `${orderFormUrl(orderFormId)}/attachments/paymentData`,
    {
      payments,
      giftCards: giftCardsOf(giftCard),
    },
    lock,
  );
