import type { InsuranceSelection } from './cartState';
import {
  plansOf,
  type InsuredItem,
  type InsurancePlan,
  type RiskType,
} from '@/services/insurances';
import type { NewItem, OrderForm, OrderFormItem } from '@/services/orderForm';

const WARRANTY_SKU = '757';
const INSURER = 'assurant';

const contentOf = (line: OrderFormItem) => line.attachments?.[0]?.content;

/** Where the warranty of a SKU stands in a cart; -1 without one. */
export const warrantyIndex = ({ items = [] }: OrderForm, sku: string): number =>
  items.findIndex((line) => line.id === WARRANTY_SKU && contentOf(line)?.dealerItemId === sku);

/** The line that insures another one by this plan. */
export const warrantyLine = (insured: OrderFormItem, plan: InsurancePlan): NewItem => ({
  seller: INSURER,
  quantity: plan.id ? insured.quantity : 0,
  id: WARRANTY_SKU,
  price: plan.price,
  attachments: [
    {
      name: 'assurant.insurance',
      content: {
        assurantInsuranceId: plan.id,
        dealerItemId: insured.id,
        dealerItemName: insured.name,
        insuranceLabel: 'Seguro Garantia Estendida',
        periodOfCover: plan.periodOfCover,
        price: plan.price,
        productCode: 'COMNB',
        manufacturerWarrantyPeriod: '12',
      },
    },
  ],
});

/** Which plan of a risk type the cart really holds for an item, counted from 1; 0 for none. */
export function contractedPlan(form: OrderForm, item: InsuredItem, riskType: RiskType): number {
  const line = form.items?.[warrantyIndex(form, item.id)];
  const planId = line && contentOf(line)?.assurantInsuranceId;
  return plansOf(riskType).findIndex(({ id }) => String(id) === String(planId)) + 1;
}

/** The entries so far and one for every offer that has none yet. */
export function withOffers(
  selections: InsuranceSelection[],
  items: InsuredItem[],
  form: OrderForm,
): InsuranceSelection[] {
  const offered = items.flatMap((item) =>
    item.riskTypes.map((riskType) => {
      const [first, second] = plansOf(riskType);
      return {
        productId: item.productId,
        code: riskType.code,
        label: riskType.label,
        pricePeriodOfCover1: first?.price,
        pricePeriodOfCover2: second?.price,
        selected: contractedPlan(form, item, riskType),
      };
    }),
  );
  return offered.reduce(
    (all, entry) =>
      all.some((each) => each.productId === entry.productId && each.code === entry.code)
        ? all
        : [...all, entry],
    selections,
  );
}

export interface StrayWarranty {
  line: OrderFormItem;
  /** Missing when its product has left the cart. */
  insured?: OrderFormItem;
  plan: InsurancePlan;
}

/** The warranties that cover more or fewer pieces than the cart has of their product. */
export function strayWarranties({ items = [] }: OrderForm): StrayWarranty[] {
  return items.flatMap((line) => {
    const content = contentOf(line);
    if (line.seller !== INSURER || !content) return [];
    const insured = items.find(({ id }) => id === content.dealerItemId);
    if (insured?.quantity === line.quantity) return [];
    const { assurantInsuranceId: id, periodOfCover } = content;
    return [
      { line, insured, plan: { id, periodOfCover, price: line.manualPrice ?? content.price } },
    ];
  });
}

/** What the warranties of a cart cost: as lines, by their plans, and the difference. */
export function warrantyTotals({ items = [] }: OrderForm) {
  const lines = items.filter(({ seller }) => seller === INSURER);
  const total = (field: 'price' | 'manualPrice') =>
    lines.reduce((sum, line) => sum + (line[field] ?? 0) * line.quantity, 0);
  const [price, manualPrice] = [total('price'), total('manualPrice')];
  return { price, manualPrice, diff: manualPrice - price };
}
