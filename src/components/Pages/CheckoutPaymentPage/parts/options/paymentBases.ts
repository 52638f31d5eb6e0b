import type { OrderForm, PaymentOption } from '@/services/checkout/orderForm';

interface InsuranceTotals {
  price: number;
  manualPrice: number;
}

/** The amount that a payment discount applies to, in cents. A warranty gets no discount. */
export function getDiscountBase({ totalizers = [] }: OrderForm, insurance: InsuranceTotals) {
  const items = totalizers
    .filter(({ id }) => id !== 'Discounts' && id !== 'Shipping')
    .reduce((sum, { value }) => sum + value, 0);
  return insurance.manualPrice > 0 ? items - insurance.price : items;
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
