/**
 * Whether the cart took the coupon: it gives a discount, and no message complains of the code. The
 * platform never answers a coupon that it took without some message.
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
