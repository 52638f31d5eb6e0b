/*
 * Turns customer actions into named analytics events. The exported log functions shape their
 * parameters and go through one helper, which hands the vendor call to callVendor. Texts without a
 * fixed set of values are shortened by cut, and counts are capped with Math.min.
 */
import { callVendor } from './callVendor';
import { commerceEvents } from './vendors/commerceEvents';

const log = (event: string, parameters: Record<string, unknown>) =>
  callVendor(() => commerceEvents.log(event, parameters));

/** The analytics service takes texts of up to 40 characters. */
const cut = (text?: string) => (text && text.length > 40 ? `${text.slice(0, 37)}...` : text || '');

/**
 * A missing status becomes -1, while ?? lets a status of 0 through.
 */
export const logCheckoutPaymentError = ({ http_status }: { http_status?: number }) =>
  log('checkout_payment_error', { status_code: http_status ?? -1 });

/**
 * Carries the length of the code, not the code itself; a length of 1500 is sent as 999.
 */
export const logCouponApplyResult = (result: {
  kind: 'discount_coupon' | 'gift_voucher';
  result: 'success' | 'invalid' | 'invalid_document';
  code_length: number;
}) =>
  log('coupon_apply_result', {
    kind: result.kind,
    result: result.result,
    code_length: Math.min(result.code_length, 999),
  });

/**
 * A missing reason is sent as an empty text, so the parameter is present either way.
 */
export const logLoginFailure = (reason?: string) => log('login_failure', { reason: cut(reason) });

export const logLoginSuccess = (method: 'modal' | 'email') => log('login_success', { method });

export const logProductComparisonViewed = (count: number) =>
  log('product_comparison_view', { product_count: Math.min(count, 99) });

export const logRemoveFromCart = ({ product_id }: { product_id: number }) =>
  log('remove_from_cart', { product_id });

export const logSignUpStep = (step?: string) => log('sign_up_step', { step: cut(step) });

export const logSupportContactTap = (channel?: string) =>
  log('support_contact_tap', { channel: cut(channel) });

/** Derives the reason of a failed login from the message that the customer saw. */
export function mapLoginErrorToReason(error: unknown): string {
  // An Error gives its message; a plain string has none and gives itself; undefined ends as an
  // empty text. The checks below are case-sensitive, and the first match wins.
  const message = String((error as Error | undefined)?.message ?? error ?? '');
  if (message.includes('bloqueado')) return 'blocked_user';
  if (message.includes('inválidos')) return 'wrong_credentials';
  if (message.includes('web')) return 'account_from_web';
  return 'unknown';
}
