import { couponOf, isCouponOfCartValid } from './couponOfCart';
import { currentForm, updateCart } from '@/contexts/Cart/currentCart';
import { postOrderFormCoupon } from '@/services/checkout/orderForm';
import { hasValidCoupon } from '@/utils/hasValidCoupon';

type CouponState = { isCouponValid: boolean } | { isApplyingCoupon: boolean };

/** Applies a coupon that came with the cart, usually from a link, and has no effect yet. */
export function createIncomingCoupon(
  setState: (state: CouponState) => void,
  loadOptions: () => Promise<void>,
) {
  /** The coupon to apply now, whether it came with the cart or was typed. */
  let wanted = '';
  /** The cart and coupon of the last attempt, so that each is tried once. */
  let tried = '';

  return {
    async apply(): Promise<void> {
      const form = currentForm();
      const { orderFormId, marketingData } = form;
      const coupon = couponOf(form);
      if (!orderFormId || !coupon || isCouponOfCartValid(form)) return;
      const key = `${orderFormId}:${coupon}`;
      if (key === tried) return;
      tried = key;
      wanted = coupon;
      const isWanted = () => wanted === coupon;

      setState({ isApplyingCoupon: true });
      try {
        const answer = await postOrderFormCoupon(orderFormId, coupon, marketingData, isWanted);
        if (!answer || !isWanted()) return;
        const { messages, totalizers } = answer.data;
        setState({ isCouponValid: hasValidCoupon(coupon, messages, totalizers) });
        await updateCart(orderFormId);
        await loadOptions();
      } catch {
        tried = '';
      } finally {
        setState({ isApplyingCoupon: false });
      }
    },

    /** Replaces the wanted coupon, which cancels an apply in progress. '' means none. */
    want(coupon: string): void {
      wanted = coupon;
    },
  };
}
