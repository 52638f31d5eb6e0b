import type { OrderForm } from '@/services/orderForm';

interface InsuranceTotals {
  price: number;
  manualPrice: number;
}

/**
 * The base of a payment discount and the goods' total on a card, both in cents. A warranty gets
 * no discount and costs the price of its plan.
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
