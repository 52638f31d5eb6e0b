/*
 * Pins the rules for prices, discounts and installments: how amounts are written and rounded,
 * which values count as missing, and when 24 installments are offered instead of 12.
 */
import {
  capInstallmentsByMax,
  CARTAO_CODE,
  convertPriceForReal,
  discounted,
  formatPriceReal,
  getAmountInstallments,
  getCartMaxInstallments,
  getMinimumValidPrice,
  getPromotionNumber,
  PIX_CODE,
  type ProductClusters,
} from './prices';

/**
 * The expected texts are typed with an ordinary space for legibility, and the tests swap it for
 * this one before comparing.
 */
const NO_BREAK_SPACE = '\u00a0';

test.each([
  [1234.5, 'R$ 1.234,50'],
  [1234567.891, 'R$ 1.234.567,89'],
  [0.1 + 0.2, 'R$ 0,30'],
  [-5, '-R$ 5,00'],
  [0, '-'],
  [NaN, '-'],
  [undefined, '-'],
])('%p reais are %s', (reais, text) => {
  expect(convertPriceForReal(reais)).toBe(text.replace(' ', NO_BREAK_SPACE));
});

// Amounts here are in cents, so 1990 is R$ 19,90. Zero reads as free only under "Frete"; under
// "Subtotal" it is a dash.
test.each([
  [0, 'Frete', 'Grátis!'],
  [0, 'Subtotal', '-'],
  [1990, 'Frete', 'R$ 19,90'],
  [1990, undefined, 'R$ 19,90'],
])('%p cents of %p are %s', (cents, label, text) => {
  expect(formatPriceReal(cents, label)).toBe(text.replace(' ', NO_BREAK_SPACE));
});

test.each([
  [1000, 5, 950],
  [10.1, 5, 9.6], // 9.595, which is slightly less in floating point
  [1.15, 10, 1.04],
  [4299.9, 7.5, 3977.41],
  [99.99, 0, 99.99],
])('%p less %p%% is %p', (price, percent, left) => {
  // `toBe` allows no floating-point remainder, so the result must be rounded to cents: 1.15 less
  // 10% is 1.035 and has to give 1.04.
  expect(discounted(price, percent)).toBe(left);
});

test('the minimum price ignores values that are not numbers', () => {
  expect(getMinimumValidPrice([NaN, 30, undefined, 20, null])).toBe(20);
  // With no usable number in the list, the second argument is the result.
  expect(getMinimumValidPrice([NaN], 7)).toBe(7);
});

test('a promotion’s number is read from its cluster name', () => {
  expect(getPromotionNumber({ [PIX_CODE]: 'pix5' }, PIX_CODE)).toBe(5);
  expect(getPromotionNumber({ [PIX_CODE]: 'pix' }, PIX_CODE)).toBeUndefined();
  expect(getPromotionNumber({}, PIX_CODE)).toBeUndefined();
});

// The first two rows differ only in the space of "cartao 24", and that alone decides between 24
// and 12.
test.each<[ProductClusters[] | undefined, number]>([
  [[{ '533': 'Parcele em 24X' }, { [CARTAO_CODE]: 'cartao 24' }], 24],
  [[{ '533': 'Parcele em 24X' }, { [CARTAO_CODE]: 'cartao24' }], 12],
  [[{ '533': 'Parcele em 24' }], 12],
  [[], 12],
  [undefined, 12],
])('a cart of %j is paid in up to %p installments', (clusters, most) => {
  expect(getCartMaxInstallments(clusters)).toBe(most);
});

test('installment options are capped at the maximum', () => {
  const options = [{ count: 1 }, { count: '12' }, { count: 24 }];
  expect(capInstallmentsByMax(options, 12)).toEqual([{ count: 1 }, { count: '12' }]);
  // Without a maximum the very same array comes back, not a copy.
  expect(capInstallmentsByMax(options)).toBe(options);
  expect(capInstallmentsByMax(undefined, 12)).toEqual([]);
});

/**
 * The total stays at 1200 whatever the count, so the installment value shows which plan was used:
 * 120 means ten.
 */
const plan = (count: number, group = 'creditCardPaymentGroup') => ({
  PaymentSystemGroupName: group,
  NumberOfInstallments: count,
  Value: 1200 / count,
  TotalValuePlusInterestRate: 1200,
});
const in24 = { '533': '24x' };

// The 24-installment plan has the value 55, not 1200 / 24 = 50, to prove that a plan's own value
// is preferred. Without such a plan, 50 is derived from the total.
test.each([
  ['the last card plan', [plan(1), plan(10), plan(2, 'other')], {}, [10, 120, 1200]],
  ['its own 24', [plan(10), { ...plan(24), Value: 55 }, plan(12)], in24, [24, 55, 1200]],
  ['a 24th of the total', [plan(1), plan(10)], in24, [24, 50, 1200]],
  ['no card', [plan(1, 'other')], {}, []],
  ['no card, but 24', undefined, in24, [24]],
])('%s', (_, plans, clusters, [amountInstallments, valueInstallment, total]) => {
  // Entries left out of a row are undefined, and `toEqual` treats an undefined property like an
  // absent one.
  expect(getAmountInstallments(plans, clusters)).toEqual({
    amountInstallments,
    valueInstallment,
    totalValuePlusInterestRate: total,
  });
});
