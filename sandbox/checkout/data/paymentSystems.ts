import type { CatalogProduct } from '../../catalogue/data/product.ts';

export const CARD_GROUP = 'creditCardPaymentGroup';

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
 * Installment options of every payment system: interest-free for cards, a single one otherwise.
 * `due` returns the cents to pay in all with that many installments.
 */
export function installmentOptions(
  products: CatalogProduct[],
  due: (group: string, installments: number) => number,
) {
  const most = products.length && products.every((each) => each.productClusters[533]) ? 24 : 12;
  return paymentSystems.map(({ id, groupName }) => ({
    paymentSystem: String(id),
    value: due(groupName, 1),
    installments: Array.from({ length: groupName === CARD_GROUP ? most : 1 }, (_, at) => {
      const count = at + 1;
      const total = due(groupName, count);
      const value = Math.round(total / count);
      return { count, hasInterestRate: false, interestRate: 0, value, total };
    }),
  }));
}
