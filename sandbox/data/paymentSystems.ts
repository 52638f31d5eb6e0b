/** How an order may be paid. */
export const paymentSystems = [
  { id: 125, name: 'Pix', groupName: 'instantPaymentPaymentGroup' },
  { id: 2, name: 'Visa', groupName: 'creditCardPaymentGroup' },
  { id: 4, name: 'Mastercard', groupName: 'creditCardPaymentGroup' },
  { id: 9, name: 'Elo', groupName: 'creditCardPaymentGroup' },
  { id: 1, name: 'American Express', groupName: 'creditCardPaymentGroup' },
  { id: 3, name: 'Diners', groupName: 'creditCardPaymentGroup' },
  { id: 520160, name: 'Boleto Bancário', groupName: 'bankInvoicePaymentGroup' },
  { id: 95, name: 'AmeDigital', groupName: 'AmeDigitalPaymentGroup' },
  { id: 16, name: 'Vale presente', groupName: 'giftCardPaymentGroup' },
];

/** The cluster in whose name a product says what a group takes off its price: "pix10". */
export const discountClusters: Record<string, string> = {
  instantPaymentPaymentGroup: '222',
  bankInvoicePaymentGroup: '223',
  creditCardPaymentGroup: '367',
};
