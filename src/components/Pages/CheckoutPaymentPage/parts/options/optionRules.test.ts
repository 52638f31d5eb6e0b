import { parseDiscount } from './parseDiscount';
import { cashbackOf, discountClusters, installmentsTotal, paymentDiscount } from './paymentBases';
import type { OrderFormItem } from '@/services/checkout/orderForm';
import type { ProductClusters } from '@/utils/prices';

test.each([
  ['boleto5', 'boleto', 5],
  ['boleto7.5', 'boleto', 7.5],
  ['promo-boleto10', 'boleto', 10],
  ['boleto ou boleto3', 'boleto', 3],
  ['cartao12', 'pix', 0],
  ['Pix5', 'pix', 0],
  ['', 'pix', 0],
  [undefined, 'pix', 0],
  ['aXb5', 'a.b', 0],
])('"%s" read with "%s" is %d', (value, prefix, percent) => {
  expect(parseDiscount(value, prefix)).toBe(percent);
});

const CART = {
  totalizers: [
    { id: 'Items', value: 100_100 },
    { id: 'Discounts', value: -500 },
    { id: 'Shipping', value: 3000 },
  ],
};

const sold = (clusters?: ProductClusters, seller = '1') => ({
  line: { price: 10_000, quantity: 2, seller } as OrderFormItem,
  clusters,
});

test.each<[string, (ProductClusters | undefined)[], { percent?: number; cents: number }]>([
  ['of every product', [{ 234: 'ame5' }, { 234: 'ame5' }], { percent: 5, cents: 2000 }],
  ['of the first product only', [{ 234: 'ame5' }, {}], { cents: 1000 }],
  ['of the last product only', [undefined, { 234: 'ame5' }], { cents: 1000 }],
  ['of different percentages', [{ 234: 'ame5' }, { 234: 'ame10' }], { cents: 3000 }],
  ['of no product', [{}, {}], { percent: 0, cents: 0 }],
])('the cashback %s, with a warranty', (_what, clusters, cashback) => {
  const warranty = sold({ 234: 'ame50' }, 'assurant');
  expect(cashbackOf([...clusters.map((each) => sold(each)), warranty])).toEqual(cashback);
});

const [PLAIN, OTHER] = [{ 222: 'pix5' }, { 222: 'pix7' }];
const [BOLETO, BOLETO_TOO] = [{ 223: 'boleto5' }, { 222: 'pix9', 223: 'boleto5' }];

test.each([
  ['the first product', [undefined, PLAIN, OTHER], PLAIN],
  ['the last one with "boleto5"', [PLAIN, BOLETO, BOLETO_TOO, OTHER], BOLETO_TOO],
  ['nothing in an empty cart', [], {}],
])('the payment discounts follow %s', (_what, clusters, chosen) => {
  expect(discountClusters(clusters.map((each) => sold(each)))).toEqual(chosen);
});

test('a payment discount applies to what a coupon leaves, without freight and warranty', () => {
  const [afterCoupon, freight, warranty] = [99_600, 3000, 900];
  const value = afterCoupon * 0.9 + freight + warranty;
  expect(paymentDiscount(value, 10, CART, { price: 100, manualPrice: warranty })).toBe(9960);
});

test.each([
  [
    'the option’s value, without the cent lost by rounding',
    37_045,
    { count: 12, value: 3087 },
    37_045,
  ],
  ['more than the discounted value for paying at once', 33_341, { count: 12, value: 3087 }, 37_044],
  ['the offer’s own total', 33_341, { count: 12, value: 3087, total: 37_045 }, 37_045],
  ['the option’s value, when no installments are offered', 37_045, undefined, 37_045],
])('a card in installments costs %s', (_what, value, last, total) => {
  expect(installmentsTotal({ value, installmentOptions: last && [last] })).toBe(total);
});
