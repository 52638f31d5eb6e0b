import { parseDiscount } from './parseDiscount';
import { getCashbackBase, installmentsTotal, paymentDiscount } from './paymentBases';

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

test.each([
  ['no warranty', { price: 0, manualPrice: 0 }, 100_100],
  ['a warranty', { price: 100, manualPrice: 900 }, 100_000],
])('the cashback base with %s', (_what, insurance, base) => {
  expect(getCashbackBase(CART, insurance)).toBe(base);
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
