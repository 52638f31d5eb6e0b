/*
 * Builds the insurance offers for one product from fixed risks and rates. The product's category
 * selects the wording, and its current price sets what the plans cost.
 */
import { offerOf, type CatalogProduct } from '../../catalogue/data/product.ts';

interface Risk {
  /**
   * Prefix of the generated ids, as in "EW-1" for a benefit.
   */
  code: string;
  label: string;
  benefits: string[];
  /** One plan per year of cover; `rate` is its share of the product's price. */
  plans: { label: string; rate: number }[];
}

/**
 * Keyed by category id; a category missing here gets no insurance.
 */
const KINDS: Record<number, string> = {
  1: 'Notebooks',
  2: 'Desktops',
  3: 'Monitores',
  4: 'Projetores',
};

const risksOf = (kind: string): Risk[] => [
  {
    code: 'EW',
    label: `Garantia Estendida ${kind}`,
    benefits: [
      'Conserto ou troca depois da garantia do fabricante',
      'Peças originais e mão de obra incluídas',
      'Atendimento em todo o Brasil',
    ],
    plans: [
      { label: 'Garantia Estendida +12 meses', rate: 0.08 },
      { label: 'Garantia Estendida +24 meses', rate: 0.13 },
    ],
  },
  {
    code: 'ADT',
    label: `Danos Acidentais ${kind}`,
    benefits: ['Quedas e batidas', 'Líquido derramado', 'Oscilação da rede elétrica'],
    plans: [
      { label: `Danos Acidentais ${kind} 1 ano`, rate: 0.1 },
      { label: `Danos Acidentais ${kind} 2 anos`, rate: 0.17 },
    ],
  },
];

/** The insurer's offers for a product; none for cheap products. */
export function insuredItem(product: CatalogProduct) {
  // The path '/1/' splits into '', '1' and '', so index 1 holds the category id.
  const kind = KINDS[Number(product.categoriesIds.at(-1)!.split('/')[1])];
  if (!kind) return undefined;
  // This id goes into the plan ids, as in "EW-{itemId}-2" for the two-year plan. Plan prices are
  // rounded to whole reais and end in 90 cents: a price of 1000 at rate 0.08 gives 80, then 80 *
  // 100 - 10 = 7990 cents.
  const { itemId } = product.items[0]!;
  return {
    id: itemId,
    productId: product.productId,
    riskTypes: risksOf(kind).map(({ code, label, benefits, plans }) => ({
      code,
      label,
      benefits: benefits.map((benefit, at) => ({ id: `${code}-${at + 1}`, label: benefit })),
      insuranceTypes: [
        {
          insurances: plans.map((plan, at) => ({
            id: `${code}-${itemId}-${at + 1}`,
            label: plan.label,
            price: Math.round(offerOf(product).Price * plan.rate) * 100 - 10,
            periodOfCover: at + 1,
          })),
        },
      ],
    })),
  };
}
