import { createStore } from 'zustand';
import { keepTextsOnce } from './keepTextsOnce';
import type { CatalogProduct } from '@/services/products';

export interface ProductPage {
  products: CatalogProduct[];
  /** Of the whole listing; 0 when the answer doesn't say. */
  total: number;
  isLast: boolean;
}

export type LoadPage = (page: number) => Promise<ProductPage>;

export interface ProductPages extends ProductPage {
  /** How many pages have come. */
  pages: number;
  /** When the page asked for last didn't come. `loadNext` asks for it again. */
  failedAt?: number;
  loadNext(): Promise<void>;
}

/**
 * A listing page by page, each product once. Another filter, order or category is another listing
 * with a store of its own, so that late answers of the former one reach nobody.
 */
export function createProductPages(load: LoadPage) {
  const keepOnce = keepTextsOnce();
  // No part of the state: whoever scrolls on isn't to wait for the page to be drawn again.
  let isRunning = false;
  return createStore<ProductPages>((set, get) => ({
    products: [],
    total: 0,
    isLast: false,
    pages: 0,

    async loadNext() {
      const { pages, products, total, isLast, failedAt } = get();
      if (isRunning || isLast) return;
      isRunning = true;
      if (failedAt) set({ failedAt: undefined });
      try {
        const page = await load(pages + 1);
        keepOnce(page.products);
        // What has moved since the last page came, because something sold or a price fell, comes twice.
        const shown = new Set(products.map(({ productId }) => productId));
        set({
          products: [
            ...products,
            ...page.products.filter(({ productId }) => !shown.has(productId)),
          ],
          total: page.total || total,
          isLast: page.isLast,
          pages: pages + 1,
        });
      } catch {
        set({ failedAt: Date.now() });
      } finally {
        isRunning = false;
      }
    },
  }));
}
