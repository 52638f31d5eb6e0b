import { useEffect, useMemo, useState } from 'react';
import { type CollectionHighlight, getCollectionHighlights } from '@/services/highlights';
import type { CatalogProduct } from '@/services/products';
import { afterPaint } from '@/utils/afterPaint';

/** What the shop's editors add to this product for the collections that it belongs to. */
export function useHighlights({ productClusters }: CatalogProduct): CollectionHighlight[] {
  const [highlights, setHighlights] = useState<CollectionHighlight[]>([]);

  useEffect(
    () =>
      afterPaint(() => {
        const request = new AbortController();
        // Without them the product has no badges and stamps; there is nothing to tell the shopper.
        getCollectionHighlights(request.signal).then(setHighlights, () => {});
        return () => request.abort();
      }),
    [],
  );

  return useMemo(
    () => highlights.filter(({ collection }) => String(collection.id) in (productClusters ?? {})),
    [highlights, productClusters],
  );
}
