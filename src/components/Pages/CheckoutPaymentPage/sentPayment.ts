import type { GiftVoucher, PaymentMethodEntry } from '@/services/orderForm';

/** What the platform was told of a payment. It is kept in memory only: a card stands in it. */
export interface Sent {
  payment: string;
  card?: string;
}

export function toldOf(entry: PaymentMethodEntry, giftCard: GiftVoucher[]): Sent {
  // Not the amount: that follows from the rest.
  const { paymentSystem, group, installments, fields } = entry;
  return {
    payment: [paymentSystem, group, installments, giftCard.length > 0].join(),
    card: fields && JSON.stringify({ ...fields, addressId: '', deviceFingerprint: '' }),
  };
}

/** A card that is being corrected is no news until it is complete again, and then only if it differs. */
export const hasNews = (now: Sent, before?: Sent): boolean =>
  now.payment !== before?.payment || (now.card !== undefined && now.card !== before.card);
