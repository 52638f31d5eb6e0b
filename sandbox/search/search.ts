/*
 * Finds, filters, sorts and counts catalogue products in memory, and completes search terms.
 * Queries and product texts are cut into words by the same function, so the two can be compared as
 * plain substrings. The texts and facet values of a product are computed once and kept per product
 * object, and both filtering and counting read the same facet values, so that a value offered as a
 * facet can also be used as a filter. None of the functions changes the list it is given, but some
 * return that same list.
 */
import { categories } from '../catalogue/data/categories.ts';
import { offerOf, type CatalogProduct } from '../catalogue/data/product.ts';
import { plain, slug } from '../catalogue/data/text.ts';

export interface Facet {
  type: 'TEXT';
  name: string;
  key: string;
  hidden: boolean;
  /**
   * The number of distinct values, not of products.
   */
  quantity: number;
  values: FacetValue[];
}

interface FacetValue {
  name: string;
  /** A URL slug. */
  value: string;
  key: string;
  /**
   * The number of products that have this value.
   */
  quantity: number;
  /**
   * False in every value that facetsOf builds, even if the products were filtered by it.
   */
  selected: boolean;
}

/** Stop words. */
const FILLERS = new Set(['de', 'do', 'da', 'e', 'em', 'com', 'para', 'pra', 'o', 'a', 'um', 'uma']);

/**
 * Looked up after wordsOf, so keys need its form: no capitals or accents. The lookup comes before
 * the plural "s" is cut, which is why "jogo" and "jogos" each have an entry.
 */
const SYNONYMS: Record<string, string> = {
  jogar: 'gamer',
  jogo: 'gamer',
  jogos: 'gamer',
  laptop: 'notebook',
  fone: 'headset',
  fones: 'headset',
  bolsa: 'mochila',
  abajur: 'luminaria',
};

/**
 * Commas and dots stay inside words, so "15,6" is one word, while the inch sign in 14" is dropped.
 */
const wordsOf = (text: string) =>
  plain(text)
    .split(/[^a-z0-9,.]+/)
    .filter(Boolean);

/**
 * The substrings that a text padded as " word word " must contain. Longer words match as prefixes.
 */
const partsOf = (query: string) =>
  wordsOf(query)
    .filter((word) => !FILLERS.has(word))
    .map((word) => SYNONYMS[word] ?? word)
    .map((word) => (word.length > 2 ? ` ${word.replace(/s$/, '')}` : ` ${word} `));

/** Memoizes per product: the catalogue may hold thousands. */
function memoize<T>(compute: (product: CatalogProduct) => T): (product: CatalogProduct) => T {
  // Weak keys let an entry go with its product. A product that is changed in place keeps its old
  // result, so replace the object instead.
  const known = new WeakMap<CatalogProduct, T>();
  return (product) => {
    const found = known.get(product) ?? compute(product);
    known.set(product, found);
    return found;
  };
}

/**
 * The outer spaces give the first and last words the same borders as the others, which the parts
 * of a query rely on.
 */
const textOf = (...texts: string[]) => ` ${wordsOf(texts.join(' ')).join(' ')} `;
const nameOf = memoize(({ productName, Modelo, categories }) =>
  textOf(productName, Modelo[0]!, categories[0]!),
);
/**
 * Includes the name, so one word of a query may match there and another in the description.
 */
const descriptionOf = memoize((product) => nameOf(product) + textOf(product.description));

/** The products whose name matches every word of the query, else those whose description does. */
export function searchProducts(products: CatalogProduct[], query: string): CatalogProduct[] {
  // "jogos de 27" becomes " gamer" and " 27 ": the filler goes, the synonym applies, and the short
  // word must match whole.
  const parts = partsOf(query);
  // A blank query means no restriction, but one of only stop words or punctuation finds nothing.
  if (!parts.length) return query.trim() ? [] : products;
  const holding = (text: (product: CatalogProduct) => string) =>
    products.filter((product) => parts.every((part) => text(product).includes(part)));
  // One product with a full match in its name is enough to leave out those that match only by
  // description.
  const named = holding(nameOf);
  return named.length ? named : holding(descriptionOf);
}

type Order = (a: CatalogProduct, b: CatalogProduct) => number;

const price = (product: CatalogProduct) => offerOf(product).Price;
const dearest: Order = (a, b) => price(b) - price(a);
const cheapest: Order = (a, b) => price(a) - price(b);
const mostSold: Order = (a, b) => b.TotalRatings - a.TotalRatings;
/**
 * Compares the dates as text, so it relies on a format whose text order is the order in time.
 */
const newest: Order = (a, b) => b.releaseDate.localeCompare(a.releaseDate);

/**
 * By the sort codes of the catalogue and the intelligent search; relevance keeps the input order.
 */
const ORDERS: Record<string, Order> = {
  OrderByTopSaleDESC: mostSold,
  OrderByReleaseDateDESC: newest,
  OrderByPriceASC: cheapest,
  OrderByPriceDESC: dearest,
  'orders:desc': mostSold,
  'release:desc': newest,
  'price:asc': cheapest,
  'price:desc': dearest,
};

export function sortProducts(products: CatalogProduct[], code = ''): CatalogProduct[] {
  // An unknown or absent code returns the input list itself. Otherwise toSorted makes a copy, as
  // sorting in place would reorder the catalogue when the list is the whole catalogue.
  const order = ORDERS[code];
  return order ? products.toSorted(order) : products;
}

/** A product's values by facet key: category ids, brand and features. */
const facetValuesOf = memoize((product) => {
  // Only the first category path counts, and it needs two levels. Ids and names are read from
  // parallel paths, so "/1/12/" must go with a name path of the same depth.
  const [top, child] = product.categoriesIds[0]!.split('/').filter(Boolean);
  const [topName, childName] = product.categories[0]!.split('/').filter(Boolean);
  return [
    { key: 'category-1', facet: 'Categoria', name: topName!, value: top! },
    { key: 'category-2', facet: 'Subcategoria', name: childName!, value: child! },
    { key: 'brand', facet: 'Marca', name: product.brand, value: slug(product.brand) },
    ...product.Filtros.map((facet) => {
      // Only the first value of a feature becomes a facet value.
      const [name] = product[facet] as [string];
      return { key: slug(facet), facet, name, value: slug(name) };
    }),
  ];
});

/** OR within one facet key, AND across keys. */
export function filterByFacets(products: CatalogProduct[], path: string): CatalogProduct[] {
  // "brand/a/brand/b/category-1/1" gives brand: [a, b] and category-1: [1], that is (a or b) and
  // 1. A last key without a value is ignored.
  const wanted = new Map<string, string[]>();
  const steps = path.split('/').filter(Boolean);
  for (let at = 0; at + 1 < steps.length; at += 2) {
    const [key, value] = [steps[at]!, steps[at + 1]!];
    wanted.set(key, [...(wanted.get(key) ?? []), slug(value)]);
  }
  if (!wanted.size) return products;
  return products.filter((product) => {
    const own = facetValuesOf(product);
    return [...wanted].every(([key, values]) =>
      own.some((each) => each.key === key && values.includes(each.value)),
    );
  });
}

/** The facets of these products, each value with its product count. */
export function facetsOf(products: CatalogProduct[]): Facet[] {
  const facets = new Map<string, Facet>();
  // Keyed by facet and value together, since two facets may share a slug such as "sim". The map
  // and the facet's list hold the same object, so raising its quantity here shows in the result.
  const values = new Map<string, FacetValue>();
  for (const product of products) {
    for (const { key, facet: name, name: label, value } of facetValuesOf(product)) {
      const facet: Facet = facets.get(key) ?? {
        type: 'TEXT',
        name,
        key,
        hidden: false,
        quantity: 0,
        values: [],
      };
      facets.set(key, facet);
      const id = `${key}/${value}`;
      const known = values.get(id);
      if (known) known.quantity += 1;
      else {
        const fresh: FacetValue = { name: label, value, key, quantity: 1, selected: false };
        values.set(id, fresh);
        facet.values.push(fresh);
        // Grows only with a new value: three products of two brands give the brand facet quantity
        // 2, and its values 2 and 1.
        facet.quantity += 1;
      }
    }
  }
  // The sort is stable, so values with equal counts stay in the order in which the products
  // brought them.
  for (const facet of facets.values()) facet.values.sort((a, b) => b.quantity - a.quantity);
  return [...facets.values()];
}

const POPULAR = [
  'notebook gamer',
  'notebook para estudar',
  'notebook 16 GB',
  'notebook 14"',
  'notebook 2 em 1',
  'mouse sem fio',
  'mouse gamer',
  'monitor 27"',
  'monitor gamer 4K',
  'monitor ultrawide',
  'teclado mecânico',
  'teclado sem fio',
  'headset gamer sem fio',
  'cadeira gamer',
  'cadeira de escritório',
  'mochila executiva',
  'projetor portátil',
  'mini pc',
  'desktop gamer',
  'luminária de mesa',
  'mousepad gamer',
];

/** Search terms that complete the text and have results. */
export function suggestTerms(products: CatalogProduct[], text: string) {
  const typed = plain(text).trim();
  if (!typed) return [];
  const names = categories.flatMap(({ name, children }) => [
    name,
    ...children.map((child) => child.name),
  ]);
  const lines = products.map(({ productName }) => productName.split(' ').slice(0, 4).join(' '));
  // The order sets the priority: popular terms, then categories, then the first four words of
  // product names. A term matches where one of its words begins, so "gam" finds "mouse gamer" but
  // "ouse" doesn't. The cut to eight comes before the counting, which limits the searches per
  // call; terms without results then shorten the list further.
  return [...new Set([...POPULAR, ...names.map((name) => name.toLowerCase()), ...lines])]
    .filter((term) => ` ${plain(term)}`.includes(` ${typed}`))
    .slice(0, 8)
    .map((term) => ({ term, count: searchProducts(products, term).length }))
    .filter(({ count }) => count > 0);
}
