/*
 * Holds the state of the voucher field and checks a code against the customer's document. Without
 * a document the attempt ends before any request. Otherwise the check runs inside the page's
 * `applyCode`, and a voucher with a balance is stored in the cart before the cart is refreshed.
 */
import { useState } from 'react';
import type { CodeResult } from './CodeField';
import { logCouponApplyResult } from '@/analytics/customAnalyticsEvents';
import { addGiftCardData } from '@/contexts/Cart/useCartProducts';
import { updateCart } from '@/contexts/Cart/currentCart';
import { useLogin } from '@/contexts/Login/loginSession';
import { checkVoucher } from '@/services/checkout/vouchers';
import { useCustomerState } from '@/stores/useCustomerState';

export interface VoucherFieldProps {
  orderFormId: string;
  applyCode(request: () => Promise<void>): Promise<void>;
}

export function useVoucherField({ orderFormId, applyCode }: VoucherFieldProps) {
  const userData = useLogin((session) => session.userData);
  const [text, setText] = useCustomerState('');
  const code = text.trim();
  const [isBusy, setIsBusy] = useState(false);
  const [result, setResult] = useCustomerState<CodeResult>();

  const log = (outcome: 'success' | 'invalid' | 'invalid_document') =>
    void logCouponApplyResult({ kind: 'gift_voucher', result: outcome, code_length: code.length });

  async function submitVoucher(): Promise<void> {
    if (!code || isBusy) return;
    const document = userData && userData.document;
    if (!document) {
      // Returns before the busy flag is set, so there is nothing to reset on this path.
      setResult({ isInvalid: true, message: 'Documento inválido!' });
      return log('invalid_document');
    }
    setIsBusy(true);
    // Passes the document along as an argument, since the check above has already ruled out an
    // empty one.
    await applyCode(() => checkBalance(document));
    setIsBusy(false);
  }

  async function checkBalance(document: string): Promise<void> {
    try {
      const records = await checkVoucher(code, document);
      // An empty answer and a balance of 0 both count as invalid.
      const isValid = Boolean(records[0]?.balance);
      setResult(
        isValid
          ? { isInvalid: false, message: `Vale presente "${code}" aplicado com sucesso!` }
          : { isInvalid: true, message: `Vale presente ${code} inválido` },
      );
      if (isValid) {
        // Spreading the records copies their index keys, giving `{ 0: record, redemptionCode: code
        // }`. `VoucherBlock` depends on this shape when it reads `voucher[0]`.
        addGiftCardData([{ ...records, redemptionCode: code }]);
        // The refresh runs on its own, and its failure does not change the result already shown.
        updateCart(orderFormId).catch(() => undefined);
      }
      log(isValid ? 'success' : 'invalid');
    } catch {
      // The previous message stays.
      log('invalid');
    }
  }

  return { text, isBusy, result, onChange: setText, onApply: () => void submitVoucher() };
}
