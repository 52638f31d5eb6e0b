import { useEffect, useMemo, useRef } from 'react';
import { useIsPainted } from './useIsPainted';
import { type CollectionHighlight, getCollectionHighlights } from '@/services/catalogue/highlights';
import type { CatalogProduct } from '@/services/catalogue/products';
import { useLoad } from '@/stores/useLoad';

/** The badges and stamps of the product's collections. Empty when the request fails. */
export function useHighlights({ productClusters }: CatalogProduct): CollectionHighlight[] {
  const request = useRef<AbortController>(undefined);
  useEffect(() => () => request.current?.abort(), []);
  function load() {
    request.current = new AbortController();
    return getCollectionHighlights(request.current.signal);
  }
  const { data } = useLoad(useIsPainted() && load, []);

  return useMemo(
    // This runs outside the blocks' error boundaries, so it must not throw.
    () => (data ?? []).filter((each) => String(each?.collection?.id) in Object(productClusters)),
    [data, productClusters],
  );
}
