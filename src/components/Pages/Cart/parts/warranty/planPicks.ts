import type { InsuranceSelection } from '@/contexts/Cart/useCartProducts';
import {
  type InsuredItem,
  type InsurancePlan,
  plansOf,
  type RiskType,
} from '@/services/checkout/insurances';

/** A plan of a risk type, counted from 1; 0 is none. */
export interface Pick {
  code: string;
  selected: number;
}

/** The extended warranty ("EW") comes first. */
export const orderedRisks = ({ riskTypes }: InsuredItem): RiskType[] => [
  ...riskTypes.filter(({ code }) => code === 'EW'),
  ...riskTypes.filter(({ code }) => code !== 'EW'),
];

const cheapest = (plans: InsurancePlan[]): number =>
  plans.reduce((best, { price }, at) => (price < plans[best]!.price ? at : best), 0);

/** The plan that the cart holds for the item, if any. */
export function contractedPick(
  item: InsuredItem,
  selections: InsuranceSelection[],
): Pick | undefined {
  for (const { code } of orderedRisks(item)) {
    const entry = selections.find(
      (each) => each.productId === item.productId && each.code === code,
    );
    if (entry && entry.selected > 0) return { code, selected: entry.selected };
  }
  return undefined;
}

/** The default for an uninsured item: the cheapest plan of its first risk type. */
export function proposedPick(item: InsuredItem): Pick | undefined {
  const [first] = orderedRisks(item);
  const plans = plansOf(first);
  return first && plans.length ? { code: first.code, selected: cheapest(plans) + 1 } : undefined;
}
