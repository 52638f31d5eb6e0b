import { addGiftCardData } from '../Cart/useCartProducts';
import { isGift, itemKey } from '../Cart/lineRules';
import { hasStrayWarranty } from '../Cart/warrantyRules';
import { useLoginSession } from '../Login/loginSession';
import { isReadyToPay, NOT_READY_TO_PAY } from './buyerRules';
import type { Checkout } from './openOrder';
import { lessVoucher } from './voucher';
import type { OrderForm } from '@/services/checkout/orderForm';
import { checkVoucher } from '@/services/checkout/vouchers';

/** The platform's cart is not the one the customer agreed to. The message is shown as it is. */
export class CartChangedError extends Error {}

const TOTAL_CHANGED = 'O valor da compra mudou. Confira o novo total antes de finalizar.';

const goodsOf = ({ items = [] }: OrderForm): string =>
  items
    .filter((line) => !isGift(line))
    .map((line) => `${itemKey(line)} ${line.quantity}`)
    .sort()
    .join('|');

/** A promotion may have ended, or another tab or the sender of a shared cart may have changed it. */
export function expectAgreedCart(checkout: Checkout, updated: OrderForm): void {
  const { customer, form, agreedDelivery } = checkout;
  if (!isReadyToPay(customer, updated, agreedDelivery)) {
    throw new CartChangedError(NOT_READY_TO_PAY);
  }
  const isSameCart = updated.value === form.value && goodsOf(updated) === goodsOf(form);
  if (!isSameCart || hasStrayWarranty(updated)) throw new CartChangedError(TOTAL_CHANGED);
}

/** The voucher may have been spent since it was applied. A failed check lets the order go on. */
export async function expectVoucherBalance({ form, giftCard }: Checkout): Promise<void> {
  const { document } = useLoginSession.getState().userData || {};
  const redemptionCode = giftCard[0]?.redemptionCode;
  if (!redemptionCode || !document) return;
  const records = await checkVoucher(redemptionCode, document).catch(() => undefined);
  if (!records) return;
  const current = records[0]?.balance ? [{ ...records, redemptionCode }] : [];
  const { value = 0 } = form;
  if (lessVoucher(value, current) <= lessVoucher(value, giftCard)) return;
  addGiftCardData(current);
  throw new CartChangedError(TOTAL_CHANGED);
}
