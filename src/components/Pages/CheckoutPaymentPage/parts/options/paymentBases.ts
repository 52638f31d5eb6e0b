import type { PaidProduct } from '../../usePaidProducts';
import { parseDiscount } from './parseDiscount';
import { isWarranty } from '@/contexts/Cart/lineRules';
import type { OrderForm, PaymentOption } from '@/services/checkout/orderForm';
import { AME_CODE, type ProductClusters } from '@/utils/prices';

interface InsuranceTotals {
  price: number;
  manualPrice: number;
}

const withoutWarranties = (products: PaidProduct[]) =>
  products.filter(({ line }) => !isWarranty(line));

/**
 * One product's clusters name the payment discounts: those of the last one in the cart that has
 * "boleto5", or else of the first.
 */
export function discountClusters(products: PaidProduct[]): ProductClusters {
  const all = withoutWarranties(products)
    .map(({ clusters }) => clusters)
    .filter((clusters) => clusters !== undefined);
  return all.findLast((clusters) => Object.values(clusters).includes('boleto5')) ?? all[0] ?? {};
}

/**
 * The wallet's cashback, in cents. Each product has its own, as its page promises, and `percent` is
 * missing when they differ. Discounts don't lower it.
 */
export function cashbackOf(products: PaidProduct[]): { percent?: number; cents: number } {
  const parts = withoutWarranties(products).map(({ line, clusters }) => {
    const percent = parseDiscount(clusters?.[AME_CODE], 'ame');
    return { percent, cents: (line.price * line.quantity * percent) / 100 };
  });
  const first = parts[0]?.percent;
  return {
    percent: parts.every(({ percent }) => percent === first) ? first : undefined,
    cents: parts.reduce((sum, { cents }) => sum + cents, 0),
  };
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
