import type { OrderForm } from '@/services/checkout/orderForm';
import { hasValidCoupon } from '@/utils/hasValidCoupon';

/** The coupon that a cart has; the platform writes the word "null" for none. */
export function couponOf({ marketingData }: OrderForm): string {
  const coupon = marketingData?.coupon?.trim() ?? '';
  return coupon === 'null' ? '' : coupon;
}

export const isCouponOfCartValid = (form: OrderForm): boolean =>
  hasValidCoupon(couponOf(form), form.messages, form.totalizers);

/** The cart has discounts, and none of them is the coupon's. */
export function isCouponIdle(form: OrderForm): boolean {
  const coupon = couponOf(form);
  const benefits = form.ratesAndBenefitsData?.rateAndBenefitsIdentifiers ?? [];
  return (
    Boolean(coupon) &&
    benefits.length > 0 &&
    !benefits.some(
      ({ matchedParameters }) => matchedParameters?.['couponCode@Marketing'] === coupon,
    )
  );
}
