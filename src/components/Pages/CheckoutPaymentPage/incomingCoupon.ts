import { currentForm, updateCart } from '@/contexts/Cart/currentCart';
import { type OrderForm, postOrderFormCoupon } from '@/services/orderForm';
import { hasValidCoupon } from '@/utils/hasValidCoupon';

export const isCouponOfFormValid = ({ marketingData, messages, totalizers }: OrderForm) =>
  hasValidCoupon(marketingData?.coupon ?? undefined, messages, totalizers);

type Told = { isCouponValid: boolean } | { isApplyingCoupon: boolean };

/** A coupon may come with the cart, from a link as a rule, without having been applied. */
export function createIncomingCoupon(tell: (told: Told) => void, loadOptions: () => Promise<void>) {
  /** The coupon that the shopper wants, whether it came with the cart or was typed. */
  let wanted = '';
  /** The last one that came, and its cart: each is tried once. */
  let tried = '';

  return {
    async apply(): Promise<void> {
      const form = currentForm();
      const { orderFormId, marketingData } = form;
      const coupon = marketingData?.coupon?.trim();
      if (!orderFormId || !coupon || coupon === 'null' || isCouponOfFormValid(form)) return;
      const key = `${orderFormId}:${coupon}`;
      if (key === tried) return;
      tried = key;
      wanted = coupon;
      const isWanted = () => wanted === coupon;

      tell({ isApplyingCoupon: true });
      try {
        const answer = await postOrderFormCoupon(orderFormId, coupon, marketingData, isWanted);
        if (!answer || !isWanted()) return;
        const { messages, totalizers } = answer.data;
        tell({ isCouponValid: hasValidCoupon(coupon, messages, totalizers) });
        await updateCart(orderFormId);
        await loadOptions();
      } catch {
        tried = '';
      } finally {
        tell({ isApplyingCoupon: false });
      }
    },

    /** Another coupon than the one that came with the cart, or none. */
    want(coupon: string): void {
      wanted = coupon;
    },
  };
}
