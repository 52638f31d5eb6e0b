import type { OrderForm } from '@/services/orderForm';

interface InsuranceTotals {
  price: number;
  manualPrice: number;
}

/**
 * Of the goods' value, in cents, what a payment discount is reckoned from and what a card would be
 * charged: a warranty has no discount, and costs the price of its plan.
 */
export function paymentBases({ totalizers = [] }: OrderForm, insurance: InsuranceTotals) {
  const { price, manualPrice } = insurance;
  const items = totalizers
    .filter(({ id }) => id !== 'Discounts' && id !== 'Shipping')
    .reduce((sum, { value }) => sum + value, 0);
  return manualPrice > 0
    ? { discountBase: items - price, cardTotal: items + manualPrice - price }
    : { discountBase: items, cardTotal: items };
}
