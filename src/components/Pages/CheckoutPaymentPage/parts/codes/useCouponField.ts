/*
 * Holds the state of the coupon field and runs the request that applies a code. A submit reports
 * the code to the page, then hands the request to the page's `applyCode` and stays busy until that
 * settles. The answer decides validity, message and cart refresh, and the attempt is logged
 * whatever the outcome.
 */
import { useState } from 'react';
import type { CodeResult } from './CodeField';
import { logCouponApplyResult } from '@/analytics/customAnalyticsEvents';
import { updateCart } from '@/contexts/Cart/currentCart';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { postOrderFormCoupon } from '@/services/checkout/orderForm';
import { useCustomerState } from '@/stores/useCustomerState';
import { addEllipsisToString } from '@/utils/formatters';
import { hasValidCoupon } from '@/utils/hasValidCoupon';

export interface CouponFieldProps {
  orderFormId: string;
  setIsCouponValid(isValid: boolean): void;
  onBeforeApply(code: string): void;
  applyCode(request: () => Promise<void>): Promise<void>;
  disabled: boolean;
}

export function useCouponField(props: CouponFieldProps) {
  const { orderFormId, setIsCouponValid, onBeforeApply, applyCode, disabled } = props;
  const cartItems = useCartProducts((cart) => cart.cartItems);
  const [text, setText] = useCustomerState('');
  // A pasted code often ends in a space.
  const code = text.trim();
  const [isBusy, setIsBusy] = useState(false);
  const [result, setResult] = useCustomerState<CodeResult>();

  async function submitCoupon(): Promise<void> {
    // The keyboard can submit while the button is disabled, so blank, disabled and repeated
    // submits are stopped here.
    if (!code || disabled || isBusy) return;
    onBeforeApply(code);
    setIsBusy(true);
    await applyCode(postCoupon);
    setIsBusy(false);
  }

  // Uses the code from the render that submitted it, so typing during the request changes neither
  // the message nor the logged length.
  async function postCoupon(): Promise<void> {
    let isValid = false;
    try {
      const answer = await postOrderFormCoupon(orderFormId, code, cartItems?.marketingData);
      const { messages, totalizers } = answer!.data;
      isValid = hasValidCoupon(code, messages, totalizers);
      setIsCouponValid(isValid);
      const shown = addEllipsisToString(code, 16);
      const message = isValid
        ? `Cupom "${shown}" aplicado com sucesso!`
        : `Cupom ${shown} inválido`;
      // Show no message when the platform's response has none.
      setResult(messages?.length ? { isInvalid: !isValid, message } : undefined);
      // Not awaited, so the field does not wait for the refresh. The refresh handles its own
      // rejection because the surrounding `catch` would not see it.
      updateCart(orderFormId).catch(() => undefined);
    } catch {
      // The previous message stays.
    }
    // A failed request leaves `isValid` false and is therefore logged as invalid too.
    void logCouponApplyResult({
      kind: 'discount_coupon',
      result: isValid ? 'success' : 'invalid',
      code_length: code.length,
    });
  }

  return {
    text,
    isBusy,
    result,
    onApply: () => void submitCoupon(),
    onChange(typed: string): void {
      setText(typed);
      // Only an emptied field clears the message. Editing the code leaves it in place.
      if (!typed) setResult(undefined);
    },
  };
}
