import type { OrderForm, PaymentMethodEntry } from '@/services/checkout/orderForm';

/** Coordinates as decimal text. */
export interface Place {
  latitude: string;
  longitude: string;
}

interface Sending {
  /** The latest order form's value, in cents. */
  value?: number;
  place?: Place;
  /** Only for the payments request. */
  transaction?: { id: string; merchantName: string };
}

/** The payment entries in the format that the platform expects. */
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

/** Card data may be sent only to the checkout and the gateway. */
export const withoutCardData = (payments: PaymentMethodEntry[]): PaymentMethodEntry[] =>
  payments.map((payment) => {
    if (!payment.fields) return payment;
    const { holderName, cardNumber, validationCode, dueDate, ...fields } = payment.fields;
    return { ...payment, fields };
  });

/** Removes card data from the payments that an order form may echo. */
export const formWithoutCardData = (form: OrderForm): OrderForm => ({
  ...form,
  paymentData: form.paymentData && {
    ...form.paymentData,
    payments: withoutCardData(form.paymentData.payments ?? []),
  },
});
