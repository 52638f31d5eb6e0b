import { useMemo } from 'react';
import { createStringInterner } from './createStringInterner';
import type { CatalogProduct } from '@/services/products';
import type { LoadPage } from '@/stores/createPages';
import { usePages } from '@/stores/usePages';

/** `usePages` for catalogue products. Another `load` starts over. */
export function useProductPages(load: LoadPage<CatalogProduct>) {
  const loadInterned = useMemo(() => {
    const internStrings = createStringInterner();
    return async (number: number) => {
      const page = await load(number);
      internStrings(page.items);
      return page;
    };
  }, [load]);
  return usePages(loadInterned, [loadInterned], { keyOf: ({ productId }) => productId });
}
