import type { OrderForm, PaymentMethodEntry } from '@/services/orderForm';

/** As decimal text. */
export interface Place {
  latitude: string;
  longitude: string;
}

interface Sending {
  /** Cents: what the cart costs by its newest form. */
  value?: number;
  place?: Place;
  /** Once there is one to pay. */
  transaction?: { id: string; merchantName: string };
}

/** The payments chosen, as the platform takes them. */
export const paymentsToSend = (
  payments: PaymentMethodEntry[],
  { value, place, transaction }: Sending,
): PaymentMethodEntry[] =>
  payments.map((payment) => ({
    installments: 1,
    installmentsInterestRate: 0,
    installmentsValue: value,
    ...(transaction && { transaction }),
    currencyCode: 'BRL',
    ...payment,
    referenceValue: value,
    value,
    ...(payment.fields &&
      place && {
        fields: { ...payment.fields, geoCoordinates: [place.longitude, place.latitude] },
      }),
  }));

/** What stands on a card is nobody's business but the gateway's. */
export const withoutCardData = (payments: PaymentMethodEntry[]): PaymentMethodEntry[] =>
  payments.map((payment) => {
    if (!payment.fields) return payment;
    const { holderName, cardNumber, validationCode, dueDate, ...fields } = payment.fields;
    return { ...payment, fields };
  });

/** The same for a whole cart, which holds the payments that the platform was told. */
export const formWithoutCardData = (form: OrderForm): OrderForm => ({
  ...form,
  paymentData: form.paymentData && {
    ...form.paymentData,
    payments: withoutCardData(form.paymentData.payments ?? []),
  },
});
