/*
 * Renders `PriceBlock` and the result of `renderBadge` for small sample products and compares
 * everything visible as one string. The Pix discount lives in the cart configuration store, which
 * the tests share, so it is reset before each of them.
 */
import { act, render, screen } from '@testing-library/react-native';
import { PriceBlock } from './PriceBlock';
import { renderBadge } from './renderBadge';
import type { CatalogProduct, CommertialOffer } from '@/services/catalogue/products';
import { useCartConfiguration } from '@/stores/useCartConfiguration';

/**
 * Ten payments of 100 add up to exactly the price of 1000 used below, so the plan carries no
 * interest.
 */
const tenTimes = {
  PaymentSystemGroupName: 'creditCardPaymentGroup',
  NumberOfInstallments: 10,
  Value: 100,
  TotalValuePlusInterestRate: 1000,
};
/**
 * The offer sits on the only seller of the only item.
 */
const product = (offer: CommertialOffer, productClusters = {}): CatalogProduct => ({
  productId: '1',
  productName: 'Mouse',
  productClusters,
  items: [{ itemId: '11', sellers: [{ commertialOffer: offer }] }],
});

/** Concatenates all rendered text. */
function texts(node = screen.toJSON()): string {
  // A string is its own text, and an empty tree gives an empty string.
  if (!node || typeof node === 'string') return node ?? '';
  return (node.children ?? []).map((child) => texts(child as typeof node)).join('|');
}
/**
 * Formatted prices contain no-break spaces, which become plain ones so that the expected texts can
 * be typed normally. The final `trim` also removes the blank line that stands in for a list price.
 */
const shown = () => texts().replaceAll('\u00a0', ' ').replaceAll('|', '').trim();

/**
 * `act` lets mounted components render the new discount before the test goes on. Called without an
 * argument, it passes `discount_pix` as undefined.
 */
const discountOf = (discount_pix?: number) =>
  act(() => useCartConfiguration.getState().fetchCartConfig({ discount_pix }));

beforeEach(() => discountOf());

// With `pix05`, 5% off 1000 gives 950, and the label reads "5%" because `Number` drops the zero
// outside a category list.
test.each<[string, CommertialOffer, object, string]>([
  ['a discount', { Price: 1000, ListPrice: 1200 }, {}, 'R$ 1.200,00R$ 1.000,00'],
  ['none', { Price: 1000, ListPrice: 1000 }, {}, 'R$ 1.000,00'],
  ['Pix', { Price: 1000 }, { 222: 'pix05' }, 'R$ 950,005% de desconto no PIX'],
  ['Pix without a number', { Price: 1000 }, { 222: 'pix' }, 'R$ 1.000,00'],
  [
    'installments',
    { Price: 1000, Installments: [tenTimes] },
    {},
    'R$ 1.000,00ou até 10x de R$ 100,00 sem juros',
  ],
  ['no stock', { Price: 1000, AvailableQuantity: 0 }, {}, 'Produto indisponível'],
  ['no price', { ListPrice: 1200 }, {}, '-'],
])('the price with %s', async (_, offer, clusters, text) => {
  await render(<PriceBlock product={product(offer, clusters)} />);
  expect(shown()).toBe(text);
});

// The 20% from the store takes 1000 down to 800 on the card that is already mounted, while `pix5`
// still supplies the label.
test('the Pix price follows the cart configuration, while its label follows the product', async () => {
  await render(<PriceBlock product={product({ Price: 1000 }, { 222: 'pix5' })} />);
  await discountOf(20);
  expect(shown()).toBe('R$ 800,005% de desconto no PIX');
});

const single = { primary: ' OFF ' };
const double = { type: 'double', primary: 'Oferta', secondary: 'OFF' };

// 855 of 1000 is a saving of 14.5%, which rounds to 15%. An unknown type such as `triple` is
// treated as single.
test.each<[object | null, CommertialOffer, object, string]>([
  [single, { Price: 855, ListPrice: 1000 }, {}, '15% OFF'],
  [single, { Price: 1000, ListPrice: 1000 }, {}, ''],
  [single, {}, {}, ''],
  [single, { Price: null as never, ListPrice: 1000 }, {}, ''],
  [single, { Price: 0, ListPrice: 1000 }, {}, ''],
  [{ type: 'triple', primary: 'Pix' }, {}, { 222: 'pix7' }, '7% Pix'],
  [{ primary: 'PIX' }, { Price: 1, ListPrice: 2 }, {}, ''],
  [double, { Price: 855, ListPrice: 1000 }, {}, 'Oferta15% OFF'],
  [double, { Price: 1000, ListPrice: 1000 }, {}, 'Oferta'],
  [{ ...double, secondary: 'Pix' }, {}, { 222: 'pix7' }, 'Oferta7 Pix'],
  [{ ...double, secondary: ' ' }, { Price: 1, ListPrice: 2 }, {}, ''],
  [{ primary: ' ' }, { Price: 1, ListPrice: 2 }, {}, ''],
  [null, {}, {}, ''],
])('the badge %j on %j and %j: "%s"', async (badge, offer, clusters, text) => {
  await render(<>{renderBadge(badge, product(offer, clusters))}</>);
  expect(shown()).toBe(text);
});
