/*
 * Tries one rule at a time on product '456', which belongs to collection 123, at a fixed time.
 */
import { comesWithGift } from './comesWithGift';

const now = Date.parse('2026-05-10T12:00:00Z');
const clusters = { 123: 'Notebooks' };

// The end date is inclusive: equal to `now` still counts. 'amanhã' parses to NaN, and `NaN >= now`
// is false.
test.each([
  ['names its collection', { collection: [{ id: 123 }] }, true],
  ['names the product', { products: [{ productId: '456' }] }, true],
  ['names another product', { products: [{ productId: '457' }] }, false],
  ['names the id as a number', { products: [{ productId: 456 }] }, false],
  ['ends now', { collection: [{ id: '123' }], endDate: '2026-05-10T12:00:00Z' }, true],
  ['ended a minute ago', { collection: [{ id: 123 }], endDate: '2026-05-10T11:59:00Z' }, false],
  ['has an invalid end date', { collection: [{ id: 123 }], endDate: 'amanhã' }, false],
])('a rule that %s', (_, rule, hasGift) => {
  expect(comesWithGift([rule], '456', clusters, now)).toBe(hasGift);
});
