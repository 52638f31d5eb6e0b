/**
 * Whether the cart accepted the coupon: it gives a discount and no message rejects the code. The
 * platform always sends at least one message with an accepted coupon.
 */
export function hasValidCoupon(
  code?: string,
  messages?: readonly { text?: string }[],
  totalizers?: readonly { id: string }[],
): boolean {
  if (!code || !messages?.length || !totalizers?.length) return false;
  return (
    !messages.some(({ text }) => text?.includes(` ${code} `)) &&
    totalizers.some(({ id }) => id === 'Discounts')
  );
}
