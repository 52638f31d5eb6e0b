/*
 * Compares two or three catalogue products for a given audience and serves the result as
 * ready-made Portuguese sentences. Both routes validate the request through the same reader, then
 * gather the specifications of the products and look for the leaders in each one. The general
 * route turns those wins into a weighted score and recommends one product, while the other gives
 * values and a verdict for each specification. Nothing is stored between requests.
 */
import { type Context, Hono } from 'hono';
import { HTTPException } from 'hono/http-exception';
import { type CatalogProduct, offerOf } from '../catalogue/data/product.ts';
import type { CatalogueState } from '../catalogue/state.ts';

/** Each audience's wording, and the specifications that count most for it. */
const AUDIENCES: Record<string, { use: string; priorities: string[] }> = {
  gamer_performance: {
    use: 'jogos',
    priorities: ['Placa de vídeo', 'Memória RAM', 'Taxa de atualização'],
  },
  dia_a_dia: { use: 'o dia a dia', priorities: ['Preço'] },
  office_executivo: { use: 'o trabalho', priorities: ['Peso', 'Bateria'] },
};

/** The specifications that can be ranked: 1 when a higher number is better, -1 when a lower one is. */
const DIRECTIONS: Record<string, number> = {
  'Placa de vídeo': 1,
  'Memória RAM': 1,
  Armazenamento: 1,
  'Taxa de atualização': 1,
  Bateria: 1,
  Garantia: 1,
  'Peso suportado': 1,
  Peso: -1,
  Preço: -1,
};

/**
 * Converts to the smaller unit, so that amounts compare: TB to GB, kg to g, years to months. A
 * unit not listed here counts as 1.
 */
const UNIT_FACTORS: Record<string, number> = { TB: 1024, kg: 1000, ano: 12 };
const reais = new Intl.NumberFormat('pt-BR', { style: 'currency', currency: 'BRL' });

/**
 * A specification's name is also the product's property name, and its first entry is the value.
 * The result is undefined when the product lacks it.
 */
const valueOf = (product: CatalogProduct, spec: string) =>
  spec === 'Preço'
    ? reais.format(offerOf(product).Price)
    : (product[spec] as string[] | undefined)?.[0];

/** The first amount with a unit in a value: 1024 for "SSD de 1 TB". */
function amountOf(product: CatalogProduct, spec: string): number {
  // The price is taken as a number, because its formatted text has none of the units that the
  // pattern below needs.
  if (spec === 'Preço') return offerOf(product).Price;
  // A number without a unit right after it is skipped: "RTX 4060 8 GB" gives 8. Text without a
  // match gives 0.
  const [, amount = '0', unit = ''] =
    /(\d+(?:,\d+)?) ?(TB|GB|Hz|Wh|kg|g|ano|mes)/.exec(valueOf(product, spec) ?? '') ?? [];
  // "1,5 kg" becomes 1.5 × 1000 = 1500.
  return Number(amount.replace(',', '.')) * (UNIT_FACTORS[unit] ?? 1);
}

/** The products with the best value, or none when all are equal or can't be ranked. */
function leadersIn(spec: string, products: CatalogProduct[]): CatalogProduct[] {
  if (!products.every((product) => valueOf(product, spec))) return [];
  // Lower-is-better amounts turn negative, so the maximum still wins: 1500 g and 2000 g score
  // -1500 and -2000, and the lighter product leads. A specification without a direction scores 0
  // for every product, which is a tie.
  const scores = products.map((product) => amountOf(product, spec) * (DIRECTIONS[spec] ?? 0));
  const leaders = products.filter((_, at) => scores[at] === Math.max(...scores));
  return leaders.length < products.length ? leaders : [];
}

const withSmallInitial = (name: string) => name.charAt(0).toLowerCase() + name.slice(1);

/**
 * The set keeps the order of first appearance, so the price comes last unless a sheet already
 * lists it.
 */
const specsOf = (products: CatalogProduct[]) => [
  ...new Set([...products.flatMap((product) => product['Ficha técnica']), 'Preço']),
];

function verdictOn(spec: string, products: CatalogProduct[]): string {
  const leaders = leadersIn(spec, products);
  if (leaders[0]) {
    return `Vantagem para ${leaders.map(({ productName }) => productName).join(' e ')}: ${valueOf(leaders[0], spec)}.`;
  }
  // This compares the texts, not the amounts: "1 TB" and "1024 GB" tie in the ranking yet count as
  // different here. A value that every product lacks counts as the same.
  const isSame = new Set(products.map((product) => valueOf(product, spec))).size === 1;
  return isSame ? 'Não há diferença neste item.' : 'A melhor escolha depende da sua preferência.';
}

/** The AI service's two comparisons, derived from the products' technical sheets. */
export function comparison(state: CatalogueState): Hono {
  async function read(c: Context) {
    const { products_ids: ids, target_audience } = await c.req.json();
    const audience = AUDIENCES[target_audience];
    // Looking up one ID at a time keeps the order of the request. An unknown ID adds nothing,
    // which the length comparison below then detects.
    const products = Array.isArray(ids) ? ids.flatMap((id) => state.catalogue.byIds([id])) : [];
    if (!audience || products.length < 2 || products.length > 3 || products.length !== ids.length) {
      throw new HTTPException(422, {
        message: 'Expected two or three known products and an audience',
      });
    }
    return { products, ...audience };
  }

  return new Hono()
    .post('/api/v2/ai/llm_pipeline_comparador_inteligente_general', async (c) => {
      const { products, use, priorities } = await read(c);
      const specs = specsOf(products);
      const wins = (product: CatalogProduct) =>
        specs.filter((spec) => leadersIn(spec, products).includes(product));
      // A win in a priority weighs as much as six others: a priority plus one other win gives 3.5,
      // five others only 2.5.
      const score = (product: CatalogProduct) =>
        wins(product).reduce((sum, spec) => sum + (priorities.includes(spec) ? 3 : 0.5), 0);
      // The sort is stable, so on equal scores the product that was requested first is
      // recommended.
      const [best] = products.toSorted((a, b) => score(b) - score(a));
      const general_comparison = {
        recommendation: `Para ${use}, a melhor escolha é ${best!.productName}.`,
        bullets_products: products.map((product) => {
          const strengths = wins(product).map(withSmallInitial).join(', ');
          return `${product.productName}: ${strengths ? `destaca-se em ${strengths}` : 'não lidera nenhum item'}.`;
        }),
        bullets_themes_comparison: priorities
          .filter((spec) => specs.includes(spec))
          .map((spec) => `${spec}. ${verdictOn(spec, products)}`),
      };
      return c.json({ data: { general_comparison } });
    })
    .post('/api/v2/ai/llm_pipeline_comparador_inteligente_specs', async (c) => {
      const { products, use, priorities } = await read(c);
      const specs = specsOf(products).map((spec) => [
        // Some names end in a hyphen, which the app removes.
        spec === 'Processador' ? `${spec} -` : spec,
        {
          bullets_comparison: products.map(
            (product) => `${product.productName}: ${valueOf(product, spec) ?? 'Não informado'}`,
          ),
          verdict: verdictOn(spec, products),
          detailed_comparison: priorities.includes(spec)
            ? `Este é um dos itens que mais pesam para ${use}.`
            : null,
        },
      ]);
      return c.json({ data: { specs_comparison: Object.fromEntries(specs) } });
    });
}
