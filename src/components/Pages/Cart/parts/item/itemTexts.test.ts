import { getCartInstallmentsLabel, itemName } from './itemTexts';
import type { OrderFormItem } from '@/services/checkout/orderForm';
import type { CatalogProduct } from '@/services/catalogue/products';

test.each([
  ['Mouse Bote Preto', '', ['Mouse Bote Preto']],
  ['Mouse Bote', 'Mouse Bote', ['Mouse Bote']],
  ['Mouse Bote BT-001', 'BT-001', ['Mouse Bote BT-001']],
  ['Mouse Bote BT-001 sem fio', 'BT-001', ['Mouse Bote BT-001', 'sem fio']],
  ['BT-001 sem fio', 'BT-001', [' BT-001', 'sem fio']],
])('the name %p with the complement %p', (name, complementName, [title, subtitle]) => {
  const line = { name: 'Nome no carrinho' } as OrderFormItem;
  expect(itemName(line, { itemId: '1', name, complementName })).toEqual({ title, subtitle });
  expect(itemName(line)).toEqual({ title: line.name });
});

test.each([
  [
    'the offer’s last on a card',
    [
      ['creditCardPaymentGroup', 1],
      ['creditCardPaymentGroup', 10],
    ],
    '10',
  ],
  ['the cluster’s, when no card is offered', [['instantPaymentPaymentGroup', 1]], '12'],
  ['the cluster’s, without any offer', [], '12'],
])('installments: %s', (_, offered, label) => {
  const Installments = offered.map(([PaymentSystemGroupName, NumberOfInstallments]) => ({
    PaymentSystemGroupName,
    NumberOfInstallments,
  }));
  const productClusters = { 337: 'cartao12' };
  const commertialOffer = { Installments };
  const sold = { productClusters, items: [{ sellers: [{ commertialOffer }] }] };
  expect(getCartInstallmentsLabel(sold as unknown as CatalogProduct)).toBe(label);
  // Some records have the offer at their top level, and none under the seller.
  const items = [{ sellers: [{ commertialOffer: { Installments: [] } }] }];
  const own = { productClusters, items, commertialOffer };
  expect(getCartInstallmentsLabel(own as unknown as CatalogProduct)).toBe(label);
  expect(getCartInstallmentsLabel()).toBe('-');
});
