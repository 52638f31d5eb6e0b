import { startTransition, useEffect, useState } from 'react';
import type { CatalogProduct } from '@/services/catalogue/products';
import { clock } from '@/utils/clock';

const FIRST_ROWS = 4;
const BATCH_ROWS = 3;
const PAUSE_MS = 50;

const NONE: CatalogProduct[] = [];

/**
 * Lists that were fully rendered once. They remount in full, which preserves the scroll position.
 */
const complete = new WeakSet<CatalogProduct[]>();

/**
 * Returns the first rows at once and the rest in batches, so that a long showcase doesn't block
 * rendering.
 */
export function useInBatches(loaded?: CatalogProduct[], perRow = 1): CatalogProduct[] {
  const products = Array.isArray(loaded) ? loaded : NONE;
  const [rows, setRows] = useState(FIRST_ROWS);
  const isComplete = rows * perRow >= products.length || complete.has(products);

  useEffect(() => {
    if (isComplete) {
      complete.add(products);
      return;
    }
    return clock.after(PAUSE_MS, () => startTransition(() => setRows(rows + BATCH_ROWS)));
  }, [products, rows, isComplete]);

  return isComplete ? products : products.slice(0, rows * perRow);
}
