import type { InsuranceSelection } from './useCartProducts';
import { INSURER, insuredSkuOf, isWarranty } from './lineRules';
import {
  plansOf,
  type InsuredItem,
  type InsurancePlan,
  type RiskType,
} from '@/services/checkout/insurances';
import type { NewItem, OrderForm, OrderFormItem } from '@/services/checkout/orderForm';

const WARRANTY_SKU = '757';

const contentOf = (line: OrderFormItem) => line.attachments?.[0]?.content;

/** The index of a SKU's warranty line; -1 when there is none. */
export const warrantyIndex = ({ items = [] }: OrderForm, sku: string): number =>
  items.findIndex((line) => line.id === WARRANTY_SKU && insuredSkuOf(line) === sku);

/** The id of the plan that covers a SKU in a cart. */
export function planIdOf(form: OrderForm, sku: string) {
  const line = form.items?.[warrantyIndex(form, sku)];
  return line && contentOf(line)?.assurantInsuranceId;
}

/** The warranty line to post for an insured line and a plan. */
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

/** The position, counted from 1, of the plan that the cart holds for an item; 0 for none. */
export function contractedPlan(form: OrderForm, item: InsuredItem, riskType: RiskType): number {
  const planId = planIdOf(form, item.id);
  return plansOf(riskType).findIndex(({ id }) => String(id) === String(planId)) + 1;
}

/** Appends a selection for every offered risk type that has none yet. */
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
  /** Missing when the line must simply go: its product has left, or already has a warranty. */
  insured?: OrderFormItem;
  plan: InsurancePlan;
}

/** The warranties that don't match their product: wrong quantity, no product, or a second one. */
export function strayWarranties({ items = [] }: OrderForm): StrayWarranty[] {
  return items.flatMap((line, index) => {
    const content = contentOf(line);
    if (!isWarranty(line) || !content) return [];
    const isSecond = items
      .slice(0, index)
      .some((other) => insuredSkuOf(other) === content.dealerItemId);
    const insured = isSecond ? undefined : items.find(({ id }) => id === content.dealerItemId);
    if (insured?.quantity === line.quantity) return [];
    const { assurantInsuranceId: id, periodOfCover } = content;
    return [
      { line, insured, plan: { id, periodOfCover, price: line.manualPrice ?? content.price } },
    ];
  });
}

/** Such a cart must not be ordered. */
export const hasStrayWarranty = (form: OrderForm): boolean => strayWarranties(form).length > 0;

/** Totals of the warranty lines: by line price, by plan price, and the difference. */
export function warrantyTotals({ items = [] }: OrderForm) {
  const lines = items.filter(isWarranty);
  const total = (field: 'price' | 'manualPrice') =>
    lines.reduce((sum, line) => sum + (line[field] ?? 0) * line.quantity, 0);
  const [price, manualPrice] = [total('price'), total('manualPrice')];
  return { price, manualPrice, diff: manualPrice - price };
}
