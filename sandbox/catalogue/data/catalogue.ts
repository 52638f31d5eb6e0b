/*
 * Turns the product lines into full product records. `createProducts` decides which line fills
 * which place, and `createProduct` builds the record for it: the variant's choices give the specs,
 * and name, text, price and offer follow from those. The steps build on each other, and the
 * collections come last because their tests read the record itself.
 */
import { branchOf } from './categories.ts';
import { collections } from './collections.ts';
import { descriptionFields } from './descriptions.ts';
import { companionsOf } from './kits.ts';
import { headsets, keyboards, mice, mousepads } from './lines/accessories.ts';
import { desktops } from './lines/desktops.ts';
import { backpacks, chairs, lamps } from './lines/furniture.ts';
import type { Choice, Line, Specs } from './lines/line.ts';
import { notebooks } from './lines/notebooks.ts';
import { monitors, projectors } from './lines/screens.ts';
import { sheets } from './lines/sheets.ts';
import { createOffer, mayTake24, shopPrice } from './offers.ts';
import type { CatalogProduct } from './product.ts';
import { meanOf, ratingsOf } from './ratings.ts';
import { slug } from './text.ts';
import { chance, combinations, variantOf } from './variant.ts';

/**
 * The order matters: products are dealt out in rounds over this list, so a `count` smaller than
 * its length gives one product to each of the first lines and none to the rest.
 */
export const lines: Line[] = [
  ...notebooks,
  ...desktops,
  ...monitors,
  ...projectors,
  ...chairs,
  ...keyboards,
  ...mice,
  ...headsets,
  ...backpacks,
  ...lamps,
  ...mousepads,
];

/** Product ids leave three digits for the place in the line. */
const MOST_OF_A_LINE = 1000;

/** Generates `count` products round-robin over the product lines. */
export function createProducts(count = 240): CatalogProduct[] {
  const products: CatalogProduct[] = [];
  // The longest line sets the pace. If it has 8 combinations and another has 6, the shorter one
  // sits out places 6 and 7 and goes on at 8, so its ids have a gap.
  const largest = Math.max(...lines.map(combinations));
  for (let at = 0; at < MOST_OF_A_LINE; at += 1) {
    for (const line of lines) {
      if (products.length === count) return products;
      // A line starts its next generation only after every line has used all its combinations.
      if (at < combinations(line) || at >= largest) products.push(createProduct(line, at));
    }
  }
  // A `count` beyond what the places can hold ends here, with fewer products than asked.
  return products;
}

export const VIEWS = 4;

function createProduct(line: Line, at: number): CatalogProduct {
  const productId = `${line.id}${String(at).padStart(3, '0')}`;
  const { choices, generation } = variantOf(line, at);
  const { top, child } = branchOf(line.subcategory);
  // Later sources win, so the line's own specs override those of its choices. The empty first
  // object keeps the shared specs from being changed.
  const specs: Specs = Object.assign({}, ...choices.map((choice) => choice.specs), line.specs);
  // Every top category in use needs a sheet, or the next line throws.
  const sheet = sheets[top.id]!;
  const icons = Object.entries(sheet.icons).filter(([, name]) => specs[name]);

  // The first generation goes unnamed. Later ones need the suffix to tell their names from earlier
  // ones with the same choices.
  const generationName = generation > 1 ? `${generation}ª geração` : undefined;
  const names = [line.name, ...choices.map((choice) => choice.name), generationName];
  const productName = names.filter(Boolean).join(' ');
  // Counts from 1, so place 0 is model 001 although its product id ends in 000.
  const model = `${line.model}-${String(at + 1).padStart(3, '0')}`;
  const skuName = `${productName} ${model}`;
  const linkText = `${slug(productName)}-${productId}`;
  // A placeholder that names no spec would put the word "undefined" in the text, which the
  // catalogue test looks for.
  const about = line.about.replace(/\{(.+?)\}/g, (_, name: string) => specs[name]!);
  const ratings = ratingsOf(productId);
  const price = priceOf(line, choices, generation);
  const offer = createOffer(productId, price, companionsOf(productId, child.id));

  const product: CatalogProduct = {
    productId,
    productName,
    brand: line.brand,
    productReference: model,
    linkText,
    link: `{origin}/${linkText}/p`,
    description: about,
    categoryId: String(child.id),
    categories: [`/${top.name}/${child.name}/`, `/${top.name}/`],
    categoriesIds: [`/${top.id}/${child.id}/`, `/${top.id}/`],
    productClusters: Object.assign(
      paymentClusters(productId, price),
      ...choices.map((choice) => choice.clusters),
    ),
    releaseDate: `${line.released}-${String((at % 28) + 1).padStart(2, '0')}T00:00:00Z`,
    Modelo: [model],
    Rating: meanOf(ratings),
    TotalRatings: ratings.reduce((sum, total) => sum + total, 0),
    Icones: icons.map(([icon]) => icon),
    Filtros: sheet.filters.filter((name) => specs[name]),
    'Ficha técnica': Object.keys(specs),
    ...descriptionFields(line, productId, about),
    items: [
      {
        itemId: `${productId}1`,
        name: skuName,
        nameComplete: skuName,
        complementName: model,
        ean: `2${productId.padStart(12, '0')}`,
        images: Array.from({ length: VIEWS }, (_, view) => ({
          imageId: `${productId}${view}`,
          imageLabel: '',
          imageUrl: pictureAddress(`${productId}${view}`, linkText),
        })),
        Videos: line.film ? [`{origin}/videos/v/${productId}`] : null,
        sellers: [{ sellerId: '1', sellerName: 'Norv', commertialOffer: offer }],
      },
    ],
  };
  // Specs become fields of the record, each in a list of one. They are written after the fixed
  // fields, so a spec with the name of such a field would replace it.
  for (const [name, value] of Object.entries(specs)) product[name] = [value];
  for (const [icon, name] of icons) product[icon] = [specs[name]!];
  // Must stay after the record is complete: the tests read price, ratings and release date, and
  // the one for 412 looks for a cluster that a choice has already put there.
  for (const { id, name, holds } of collections) {
    if (holds(product)) product.productClusters[id] = name;
  }
  return product;
}

/**
 * Each generation after the first adds 4% of the base price. A line at 1000 with 200 of extras
 * comes to 1200 × 1.08 = 1296 in generation 3, before `shopPrice` has its say.
 */
function priceOf(line: Line, choices: Choice[], generation: number): number {
  const extra = choices.reduce((sum, choice) => sum + (choice.price ?? 0), 0);
  return shopPrice((line.price + extra) * (1 + 0.04 * (generation - 1)));
}

/** Clusters whose names the app parses: a keyword and a number. */
function paymentClusters(productId: string, price: number): Record<string, string> {
  // Spreading `false` adds nothing, so a product without the offer lacks the key altogether.
  return {
    222: 'pix10',
    223: 'boleto5',
    337: 'cartao12',
    ...(mayTake24(price) && { 533: '24x' }),
    ...(chance(`wallet ${productId}`) < 0.2 && { 234: 'ame5' }),
    155: 'Desconto no cartão',
    367: 'cartaodesconto10',
  };
}

/**
 * The platform's image URL, with the requested size after the id. The app upgrades "http" to
 * "https" unless the URL already contains "https", and the sandbox serves plain HTTP.
 */
export const pictureAddress = (imageId: string | number, name: string, size = '1000-1000') =>
  `{origin}/arquivos/ids/${imageId}-${size}/${name}.svg?from=https`;
