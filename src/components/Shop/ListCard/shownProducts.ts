import type { CatalogProduct } from '@/services/products';

const TEASER = 2;

/** A list that isn't a page of its own only gives a taste. */
export const shownProducts = (products: CatalogProduct[] = [], isWhole = false) =>
  isWhole ? products : products.slice(0, TEASER);

export const cardKey = ({ productId }: CatalogProduct, at: number) => `${productId} ${at}`;
