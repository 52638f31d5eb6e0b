import { isWarranty } from '@/contexts/Cart/lineRules';
import { lessVoucher, voucherValue } from '@/contexts/Payment/voucher';
import type { GiftVoucher, OrderForm, OrderFormItem } from '@/services/checkout/orderForm';

interface InsuranceTotals {
  manualPrice: number;
  /** What the warranties cost beyond their prices in the cart. */
  diff: number;
}

export interface ProductRow {
  line: OrderFormItem;
  insurances: OrderFormItem[];
}

/** Each product that can be bought, with its warranties. */
export function productRows(items: OrderFormItem[] = []): ProductRow[] {
  const available = items.filter(({ availability }) => availability === 'available');
  const insurancesOf = ({ id }: OrderFormItem) =>
    available.filter(
      (line) =>
        isWarranty(line) &&
        line.attachments?.some(({ content }) => String(content?.dealerItemId) === String(id)),
    );
  return available
    .filter((line) => !isWarranty(line))
    .map((line) => ({ line, insurances: insurancesOf(line) }));
}

/** The summary's amounts, in cents. */
export function priceEntries(
  { totalizers = [], value = 0 }: OrderForm,
  giftCard: GiftVoucher[],
  { manualPrice, diff }: InsuranceTotals,
) {
  const valueOf = (name: string) => totalizers.find(({ id }) => id === name)?.value ?? 0;
  const discounts = valueOf('Discounts');
  return {
    shipping: valueOf('Shipping'),
    // The platform counts a warranty's full price as a negative discount.
    discounts: Math.abs(manualPrice > 0 ? discounts - diff : discounts),
    voucher: Math.min(voucherValue(giftCard), value),
    total: lessVoucher(value, giftCard),
  };
}

export function warrantyMonths({ attachments }: OrderFormItem): number {
  const { periodOfCover, manufacturerWarrantyPeriod } = attachments?.[0]?.content ?? {};
  return Number(periodOfCover) * Number(manufacturerWarrantyPeriod);
}
