import {
  type GiftVoucher,
  type OrderForm,
  orderFormUrl,
  type PaymentMethodEntry,
  postToCart,
} from './orderForm';
import type { OrderFormLock } from './orderFormLock';

/** The `giftCards` field for the applied voucher; undefined when there is none. */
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
 * Sets the cart's payment; an empty list clears it. Send the voucher every time, because the
 * platform drops one that a request leaves out.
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
