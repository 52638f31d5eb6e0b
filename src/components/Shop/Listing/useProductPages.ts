import { useMemo } from 'react';
import { create } from 'zustand';
import { createStringInterner } from './createStringInterner';
import type { CatalogProduct } from '@/services/catalogue/products';
import type { LoadPage, Page } from '@/stores/createPages';
import { usePages } from '@/stores/usePages';

const MOST_LISTINGS = 20;

/** The first pages of the listings opened last, by listing key. */
const useFirstPages = create<Record<string, Page<CatalogProduct>>>(() => ({}));

function rememberFirstPage(listingKey: string, page: Page<CatalogProduct>): void {
  const { [listingKey]: _former, ...others } = useFirstPages.getState();
  const kept = Object.entries(others).slice(1 - MOST_LISTINGS);
  useFirstPages.setState({ ...Object.fromEntries(kept), [listingKey]: page }, true);
}

/**
 * `usePages` for catalogue products. Another `load` starts over. A listing opened before shows its
 * former first page while that loads again; `listingKey` must differ for each product source,
 * filter and order.
 */
export function useProductPages(load: LoadPage<CatalogProduct>, listingKey?: string) {
  const loadInterned = useMemo(() => {
    const internStrings = createStringInterner();
    return async (number: number) => {
      const page = await load(number);
      internStrings(page.items);
      if (listingKey && number === 1) rememberFirstPage(listingKey, page);
      return page;
    };
  }, [load, listingKey]);
  return usePages(loadInterned, [loadInterned], {
    keyOf: ({ productId }) => productId,
    firstPage: listingKey ? useFirstPages.getState()[listingKey] : undefined,
  });
}
