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
  const items = [{ sellers: [{ commertialOffer: { Installments } }] }];
  const product = { productClusters: { 337: 'cartao12' }, items } as unknown as CatalogProduct;
  expect(getCartInstallmentsLabel(product)).toBe(label);
  expect(getCartInstallmentsLabel()).toBe('-');
});
