import { parseDiscount } from './parseDiscount';
import { paymentBases } from './paymentBases';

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
  ['no warranty', { price: 0, manualPrice: 0 }, { discountBase: 100_100, cardTotal: 100_100 }],
  ['a warranty', { price: 100, manualPrice: 900 }, { discountBase: 100_000, cardTotal: 100_900 }],
])('%s', (_what, insurance, bases) => {
  expect(paymentBases(CART, insurance)).toEqual(bases);
});
