import { create } from 'zustand';

export const PaymentsTypesEnum = {
  PIX: 'pix',
  BOLETO: 'boleto',
  CREDIT: 'credit',
  AME: 'ame',
} as const;

export type PaymentType = (typeof PaymentsTypesEnum)[keyof typeof PaymentsTypesEnum];

/** What the last placement came to; empty before it and after its sheet was closed. */
export interface PaymentInfo {
  /** The first, where a purchase became several orders. */
  orderId?: string;
  transactionId?: string;
  paymentType?: PaymentType;
  /** Reais, less the voucher. */
  totalValue?: number;
  /** Where a boleto can be read, or a wallet be paid from. */
  url?: string;
  /** The boleto's typeable line. */
  barCode?: string;
  pixCode?: string;
  paymentId?: string;
  /** Of a card, with what each costs in reais. */
  amountParcels?: number;
  parcelValue?: number;
}

export interface PaymentState {
  /** An order is being placed: nothing else can be done. */
  loadingPayment: boolean;
  paymentSuccess: boolean;
  paymentError: boolean;
  /** The order was ready, and the card was refused. */
  cardPaymentError: boolean;
  paymentInfo: PaymentInfo;
}

export const noPaymentResult: PaymentState = {
  loadingPayment: false,
  paymentSuccess: false,
  paymentError: false,
  cardPaymentError: false,
  paymentInfo: {},
};

/**
 * Kept outside of the provider: that one goes while the phone is offline, and what became of an
 * order placed meanwhile must still be told.
 */
export const usePaymentState = create<PaymentState>(() => noPaymentResult);

const setter =
  <Name extends keyof PaymentState>(name: Name) =>
  (value: PaymentState[Name]) =>
    usePaymentState.setState({ [name]: value });

export const paymentOperations = {
  setLoadingPayment: setter('loadingPayment'),
  setPaymentSuccess: setter('paymentSuccess'),
  setPaymentError: setter('paymentError'),
  setCardPaymentError: setter('cardPaymentError'),
  setPaymentInfo: setter('paymentInfo'),
  clearPaymentInfo: () => usePaymentState.setState(noPaymentResult),
  hasPaymentInfo: () => Object.values(usePaymentState.getState().paymentInfo).some(Boolean),
};
