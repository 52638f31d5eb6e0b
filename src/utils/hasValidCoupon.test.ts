/*
 * Checks that a coupon needs a code, at least one message, no message rejecting it and a discount
 * total.
 */
import { hasValidCoupon } from './hasValidCoupon';

const discount = [{ id: 'Items' }, { id: 'Discounts' }];

// The code is searched with a space on both sides, so a message about MOUSE100 doesn't reject
// MOUSE10.
test.each([
  [true, 'MOUSE10', [{ text: 'Promoção aplicada' }], discount],
  [true, 'MOUSE10', [{ text: 'Cupom MOUSE100 inválido' }], discount],
  [false, 'MOUSE10', [{ text: 'Cupom MOUSE10 inválido' }], discount],
  [false, 'MOUSE10', [{ text: 'Promoção aplicada' }], [{ id: 'Items' }]],
  [false, 'MOUSE10', [], discount],
  [false, '', [{ text: 'Promoção aplicada' }], discount],
  [false, 'MOUSE10', undefined, undefined],
])('%p for %p with %j and %j', (isValid, code, messages, totalizers) => {
  expect(hasValidCoupon(code, messages, totalizers)).toBe(isValid);
});
