import type { GiftVoucher, PaymentMethodEntry } from '@/services/checkout/orderForm';

/** Identifies a posted payment. It holds card data, so it is kept in memory only. */
export interface PaymentSignature {
  payment: string;
  card?: string;
}

export function signatureOf(entry: PaymentMethodEntry, giftCard: GiftVoucher[]): PaymentSignature {
  // The amount is left out because it follows from the rest.
  const { paymentSystem, group, installments, fields } = entry;
  return {
    payment: [paymentSystem, group, installments, giftCard.length > 0].join(),
    card: fields && JSON.stringify({ ...fields, addressId: '', deviceFingerprint: '' }),
  };
}

/** A card that is being edited counts as changed only once it is complete again and differs. */
export const hasChanged = (now: PaymentSignature, before?: PaymentSignature): boolean =>
  now.payment !== before?.payment || (now.card !== undefined && now.card !== before.card);
