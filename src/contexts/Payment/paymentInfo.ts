import { flag, number, type Reader, record, text, type ValueOf } from '@/services/http/read';

export const PaymentsTypesEnum = {
  PIX: 'pix',
  BOLETO: 'boleto',
  CREDIT: 'credit',
  AME: 'ame',
} as const;

export type PaymentType = (typeof PaymentsTypesEnum)[keyof typeof PaymentsTypesEnum];

const paymentType: Reader<PaymentType> = (value) =>
  Object.values(PaymentsTypesEnum).find((type) => type === value);

/** The result of the last placement; empty before it and after its sheet was closed. */
export const paymentInfo = record({
  /** The first order's id, when a purchase became several orders. */
  orderId: text,
  transactionId: text,
  paymentType,
  /** Reais, less the voucher. */
  totalValue: number,
  /** The address of the boleto's document or of the wallet's payment page. */
  url: text,
  /** The boleto's typeable line. */
  barCode: text,
  pixCode: text,
  /** The number of card installments. */
  amountParcels: number,
  /** The platform holds the order, but the payment may still be refused. */
  isUnpaid: flag,
  /** The order was found to be placed only after its placement had ended. */
  isEarlierAttempt: flag,
  /** The cart still holds products that are not part of this order. */
  hasItemsLeft: flag,
});
export type PaymentInfo = ValueOf<typeof paymentInfo>;
