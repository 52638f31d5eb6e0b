import { planInForceLabel } from '../warranty/planLabels';
import type { InsuranceSelection } from '@/contexts/Cart/useCartProducts';
import { type InsuredItem, plansOf } from '@/services/checkout/insurances';
import type { OrderFormItem } from '@/services/checkout/orderForm';

/**
 * The plan that the cart holds for a product. A selection without a warranty line does not count.
 */
export function insuranceInForce(
  selections: InsuranceSelection[],
  insuredItems: InsuredItem[],
  warranties: OrderFormItem[],
): { label: string; amount: number } | undefined {
  const chosen = selections.find(({ selected }) => selected > 0);
  const item = insuredItems.find(({ productId }) => productId === chosen?.productId);
  const riskType = item?.riskTypes.find(({ code }) => code === chosen?.code);
  const plan = plansOf(riskType)[(chosen?.selected ?? 0) - 1];
  const line = warranties.find(({ attachments }) =>
    attachments?.some(({ content }) => content.dealerItemId === item?.id),
  );
  if (!riskType || !plan || !line) return undefined;
  const amount = line.priceDefinition?.total || plan.price;
  return amount > 0 ? { label: planInForceLabel(riskType.code, plan.label), amount } : undefined;
}
