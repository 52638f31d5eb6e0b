import type { CatalogProduct } from '@/services/catalogue/products';

const PREVIEW_COUNT = 2;

/** A list that is only a preview shows the first two products. */
export const shownProducts = (products: CatalogProduct[] = [], isWhole = false) =>
  isWhole ? products : products.slice(0, PREVIEW_COUNT);

export const cardKey = ({ productId }: CatalogProduct, at: number) => `${productId} ${at}`;
