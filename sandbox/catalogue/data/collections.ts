/*
 * Decides by a test on the product record which collections it belongs to. `createProduct` runs
 * the tests in list order once the record is filled in, and stores the name of each match under
 * its id in `productClusters`.
 */
import { offerOf, type CatalogProduct } from './product.ts';

export interface Collection {
  id: number;
  name: string;
  /**
   * `releaseDate` can be compared as text because it starts with the year and month.
   */
  holds(product: CatalogProduct): boolean;
}

/**
 * The discount as a fraction: 800 instead of 1000 gives 0.2, enough for the 0.14 of 'Ofertas da
 * semana'.
 */
const saving = (product: CatalogProduct) => 1 - offerOf(product).Price / offerOf(product).ListPrice;
/**
 * The ids are those of sub-categories, as `categoryId` holds the child's id, in text form. So 11
 * means 'Dia a dia' here, not 'Mousepads'.
 */
const inCategories =
  (...ids: number[]) =>
  (product: CatalogProduct) =>
    ids.includes(Number(product.categoryId));

/** A product lists its collections in `productClusters`. */
export const collections: Collection[] = [
  { id: 2001, name: 'Mais vendidos', holds: (product) => product.TotalRatings >= 80 },
  { id: 2002, name: 'Ofertas da semana', holds: (product) => saving(product) >= 0.14 },
  { id: 2003, name: 'Lançamentos', holds: (product) => product.releaseDate >= '2025-08' },
  { id: 2004, name: 'Setup gamer', holds: inCategories(12, 21, 31, 51, 61, 71, 81, 112) },
  {
    id: 2005,
    name: 'Escritório em casa',
    holds: inCategories(13, 22, 32, 52, 62, 72, 82, 101, 102),
  },
  { id: 2006, name: 'Volta às aulas', holds: inCategories(11, 14, 72, 91) },
  { id: 2011, name: 'Mouses com cupom', holds: inCategories(71, 72) },
  { id: 2012, name: 'Monitores com cupom', holds: inCategories(31, 32, 33) },
  { id: 2013, name: 'Headsets com cupom', holds: inCategories(81, 82) },
  { id: 2014, name: 'Mochilas com cupom', holds: inCategories(91, 92) },
  { id: 2015, name: 'Cadeiras com cupom', holds: inCategories(51, 52) },
  { id: 2007, name: 'Brinde no carrinho', holds: inCategories(13, 23) },
  // Membership comes from the processor choice.
  { id: 412, name: 'Copilot+ PC', holds: (product) => 412 in product.productClusters },
  { id: 290, name: 'Frete grátis', holds: (product) => offerOf(product).Price >= 1500 },
];
