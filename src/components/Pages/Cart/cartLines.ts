import { isSoldOut, isWarranty } from '@/contexts/Cart/lineRules';
import type { Benefit, OrderForm, OrderFormItem } from '@/services/orderForm';

/** A line as a row shows it. */
export interface CartLine {
  product: OrderFormItem;
  /** Its place among all lines of the cart, also those that are not shown. */
  index: number;
  /** The same SKU stands in the cart once more and costs less there: in a kit, as a rule. */
  duplicate: boolean;
}

/** The dearer of two lines of one SKU; of two that cost the same, the later. */
function duplicates(items: OrderFormItem[]): Set<number> {
  const dearer = new Set<number>();
  items.forEach(({ id, sellingPrice }, at) => {
    const first = items.findIndex((line) => line.id === id);
    if (first !== at) dearer.add(items[first]!.sellingPrice > sellingPrice ? first : at);
  });
  return dearer;
}

/** The goods that can be sold. */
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

/** The payment that was chosen for the cart makes it cheaper. */
export const hasPaymentDiscount = (form: OrderForm): boolean =>
  benefitsOf(form).some(({ name }) => name?.includes('Desconto'));
