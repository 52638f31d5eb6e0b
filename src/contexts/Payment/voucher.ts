import type { GiftVoucher } from '@/services/checkout/orderForm';
import { formatPriceReal } from '@/utils/prices';

/** The voucher's balance, in cents. */
export const voucherValue = ([voucher]: GiftVoucher[]): number =>
  Math.round((voucher?.[0]?.balance ?? 0) * 100);

/** What is left to pay of `value` cents after the voucher; never negative. */
export const lessVoucher = (value: number, giftCard: GiftVoucher[]): number =>
  Math.max(0, value - voucherValue(giftCard));

/** An amount to pay in cents. A voucher can make it zero, which `formatPriceReal` shows as "-". */
export const formatDue = (cents: number): string =>
  cents === 0 ? 'R$\u00a00,00' : formatPriceReal(cents);
