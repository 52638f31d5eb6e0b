/*
 * Pins the delivery helpers' results for incomplete input: missing ids and quantities, null
 * address fields and absent estimates.
 */
import {
  convertBusinessDay,
  deliveryTime,
  getCartItemsFingerprint,
  sanitizeAddress,
} from './delivery';

test('the fingerprint changes with the items, not with their prices', () => {
  const item = { id: '1', productId: '2', quantity: 3 };
  const priced = { ...item, price: 5 };
  // `price` is no part of the key. The second item has no `id` and no quantity, which gives an
  // empty part and 0, and its `productID` stands in for `productId`.
  expect(getCartItemsFingerprint([priced, { productID: '9' }])).toBe('1-2-3|-9-0');
  expect(getCartItemsFingerprint()).toBe('');
});

test('missing address fields are filled from the fallback', () => {
  const fallback = { number: '9', street: 'Rua A', country: '' };
  const address = { number: null, street: 'Rua B', complement: '' };
  // Only null and undefined count as gaps, so `number` becomes "9" while the empty `complement`
  // stays. The empty `country` survives the merge and then falls to the default.
  expect(sanitizeAddress<object>(address, fallback)).toEqual({
    number: '9',
    street: 'Rua B',
    complement: '',
    addressType: 'residencial',
    country: 'BRA',
  });
  expect(sanitizeAddress(null, undefined)).toBeNull();
});

test('business days', () => {
  expect([convertBusinessDay('15bd'), convertBusinessDay()]).toEqual(['15', undefined]);
});

test.each([
  ['7bd', '7 dias úteis'],
  ['1bd', '1 dia útil'],
  ['3h', '3h'],
  [undefined, ''],
])('an estimate of %p', (estimate, time) => {
  expect(deliveryTime(estimate)).toBe(time);
});
