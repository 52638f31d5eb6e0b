import type { CatalogProduct } from '../../catalogue/data/product.ts';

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

export const systemOf = (id?: string | number) =>
  paymentSystems.find((system) => system.id === Number(id));

/** By payment group, the prefix of the cluster that holds its discount, as in "pix10". */
export const discountClusters: Record<string, string> = {
  instantPaymentPaymentGroup: '222',
  bankInvoicePaymentGroup: '223',
  creditCardPaymentGroup: '367',
};

/**
 * Installment options of every payment system for `value` cents: interest-free for cards, a single
 * one otherwise.
 */
export function installmentOptions(value: number, products: CatalogProduct[]) {
  const most = products.length && products.every((each) => each.productClusters[533]) ? 24 : 12;
  return paymentSystems.map(({ id, groupName }) => ({
    paymentSystem: String(id),
    value,
    installments: Array.from(
      { length: groupName === 'creditCardPaymentGroup' ? most : 1 },
      (_, at) => ({
        count: at + 1,
        hasInterestRate: false,
        interestRate: 0,
        value: Math.round(value / (at + 1)),
        total: value,
      }),
    ),
  }));
}
