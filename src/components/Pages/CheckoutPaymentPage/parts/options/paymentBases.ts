import type { OrderForm, PaymentOption } from '@/services/checkout/orderForm';

interface InsuranceTotals {
  price: number;
  manualPrice: number;
}

/** The amount that the wallet's cashback applies to, in cents. A warranty gets none. */
export function getCashbackBase({ totalizers = [] }: OrderForm, insurance: InsuranceTotals) {
  const items = totalizers
    .filter(({ id }) => id !== 'Discounts' && id !== 'Shipping')
    .reduce((sum, { value }) => sum + value, 0);
  return insurance.manualPrice > 0 ? items - insurance.price : items;
}

/**
 * What a payment discount takes off, in cents. `value` is the price with that discount: the platform
 * applies it after those of a coupon or kit, and neither to the freight nor to a warranty.
 */
export function paymentDiscount(
  value: number,
  percent: number,
  { totalizers = [] }: OrderForm,
  insurance: InsuranceTotals,
): number {
  const freight = totalizers.find(({ id }) => id === 'Shipping')?.value ?? 0;
  const reduced = value - freight - insurance.manualPrice;
  return percent < 100 ? (reduced * percent) / (100 - percent) : 0;
}

/**
 * What a card costs in the most installments, in cents. It is more than the option's own value when
 * that includes a discount for paying at once.
 */
export function installmentsTotal({ value = 0, installmentOptions = [] }: PaymentOption): number {
  const last = installmentOptions.at(-1);
  if (!last) return value;
  if (last.total) return last.total;
  const total = last.count * last.value;
  return Math.abs(total - value) < last.count ? value : total;
}
