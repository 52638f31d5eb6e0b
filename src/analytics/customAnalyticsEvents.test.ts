/*
 * Runs each event function against a record of vendor calls and compares the event name and
 * parameters that reach commerceEvents.log. Every case then runs a second time with a failing
 * vendor, to show that the failure does not reach the caller. The mapping of login errors is
 * tested apart, on messages in Portuguese.
 */
import * as events from './customAnalyticsEvents';
import { calls, clearCalls } from './vendors/calls';
import { commerceEvents } from './vendors/commerceEvents';

beforeEach(clearCalls);

/**
 * One character over the limit of 40, so it is sent as 37 characters plus three dots;
 * long.slice(1) has exactly 40 and stays whole.
 */
const long = 'x'.repeat(41);

test.each([
  [() => events.logCheckoutPaymentError({}), 'checkout_payment_error', { status_code: -1 }],
  [
    () =>
      events.logCouponApplyResult({ kind: 'gift_voucher', result: 'invalid', code_length: 1500 }),
    'coupon_apply_result',
    { kind: 'gift_voucher', result: 'invalid', code_length: 999 },
  ],
  [() => events.logLoginFailure(long), 'login_failure', { reason: `${'x'.repeat(37)}...` }],
  [() => events.logLoginFailure(long.slice(1)), 'login_failure', { reason: long.slice(1) }],
  [() => events.logLoginFailure(), 'login_failure', { reason: '' }],
  [() => events.logLoginSuccess('modal'), 'login_success', { method: 'modal' }],
  [() => events.logProductComparisonViewed(120), 'product_comparison_view', { product_count: 99 }],
  [() => events.logRemoveFromCart({ product_id: 7 }), 'remove_from_cart', { product_id: 7 }],
  [() => events.logSignUpStep(long), 'sign_up_step', { step: `${'x'.repeat(37)}...` }],
  [() => events.logSupportContactTap('chat'), 'support_contact_tap', { channel: 'chat' }],
])('%s', async (log, event, parameters) => {
  await log();
  expect(calls()).toEqual([['commerceEvents.log', event, parameters]]);

  // Applies to one call only: the second run of the same case meets a rejecting vendor and must
  // still resolve.
  jest.spyOn(commerceEvents, 'log').mockRejectedValueOnce(new Error('SDK'));
  await expect(log()).resolves.toBeUndefined();
});

test.each([
  [new Error('Seu usuário foi bloqueado por uma hora.'), 'blocked_user'],
  [new Error('Usuário e/ou senha inválidos!'), 'wrong_credentials'],
  ['Crie uma senha para a conta feita na web', 'account_from_web'],
  // "bloqueada", not "bloqueado".
  [new Error('Sua conta foi bloqueada por excesso de tentativas.'), 'unknown'],
  [undefined, 'unknown'],
])('the reason of %s is %s', (error, reason) => {
  expect(events.mapLoginErrorToReason(error)).toBe(reason);
});
