import type { GiftVoucher } from '@/services/orderForm';

/** What the voucher may pay, in cents. */
export const voucherValue = ([voucher]: GiftVoucher[]): number =>
  Math.round((voucher?.[0]?.balance ?? 0) * 100);

/** What is left to pay of `value` cents: a voucher worth more than the order keeps the rest. */
export const lessVoucher = (value: number, giftCard: GiftVoucher[]): number =>
  Math.max(0, value - voucherValue(giftCard));
