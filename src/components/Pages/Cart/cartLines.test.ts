/*
 * Checks how order form items turn into cart rows and how benefits are picked by name.
 */
import { hasPaymentDiscount, kitBenefits, sellableLines } from './cartLines';
import type { OrderFormItem } from '@/services/checkout/orderForm';

/**
 * Defaults to an available line at 1000; the cast lets a case leave out the other fields.
 */
const line = (id: string, fields: Partial<OrderFormItem> = {}) =>
  ({ id, seller: '1', availability: 'available', sellingPrice: 1000, ...fields }) as OrderFormItem;

test('a row keeps its line’s index, and the more expensive line of a SKU is marked', () => {
  const items = [
    line('a'),
    line('757', { seller: 'assurant' }),
    line('b', { availability: 'withoutStock' }),
    line('a', { sellingPrice: 800 }),
    line('c'),
    line('c'),
  ];
  const rows = sellableLines({ items }).map(({ index, duplicate }) => [index, duplicate]);
  expect(rows).toEqual([
    [0, true],
    [3, false],
    [4, false],
    [5, true],
  ]);
});

test('benefits are classified by name', () => {
  const names = ['Kit Look Gamer', 'KitLook', 'Kit', 'Desconto Pix'];
  const ratesAndBenefitsData = { rateAndBenefitsIdentifiers: names.map((name) => ({ name })) };
  expect(kitBenefits({ ratesAndBenefitsData }).map(({ name }) => name)).toEqual(names.slice(0, 2));
  expect(hasPaymentDiscount({ ratesAndBenefitsData })).toBe(true);
  expect(hasPaymentDiscount({})).toBe(false);
});
