import { isSoldOut, isWarranty } from '@/contexts/Cart/lineRules';
import type { Benefit, OrderForm, OrderFormItem } from '@/services/checkout/orderForm';

export interface CartLine {
  product: OrderFormItem;
  /** The index among all lines of the order form, hidden ones included. */
  index: number;
  /** Another line has the same SKU at a lower price, usually as part of a kit. */
  duplicate: boolean;
}

/** Of two lines with the same SKU, the index of the more expensive one, or of the later one. */
function duplicates(items: OrderFormItem[]): Set<number> {
  const dearer = new Set<number>();
  items.forEach(({ id, sellingPrice }, at) => {
    const first = items.findIndex((line) => line.id === id);
    if (first !== at) dearer.add(items[first]!.sellingPrice > sellingPrice ? first : at);
  });
  return dearer;
}

/** The lines shown as rows: all but warranties and sold-out products. */
export function sellableLines({ items = [] }: OrderForm): CartLine[] {
  const dearer = duplicates(items);
  return items
    .map((product, index) => ({ product, index, duplicate: dearer.has(index) }))
    .filter(({ product }) => !isWarranty(product) && !isSoldOut(product));
}

export const warrantyLines = ({ items = [] }: OrderForm): OrderFormItem[] =>
  items.filter((line) => isWarranty(line) && line.availability === 'available');

const benefitsOf = ({ ratesAndBenefitsData }: OrderForm): Benefit[] =>
  ratesAndBenefitsData?.rateAndBenefitsIdentifiers ?? [];

export const kitBenefits = (form: OrderForm): Benefit[] =>
  benefitsOf(form).filter(({ name }) => /Kit ?Look/.test(name ?? ''));

/** Whether the payment attached to the order form gives a discount. */
export const hasPaymentDiscount = (form: OrderForm): boolean =>
  benefitsOf(form).some(({ name }) => name?.includes('Desconto'));
