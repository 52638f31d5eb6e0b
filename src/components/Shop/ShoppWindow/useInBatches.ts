import { startTransition, useEffect, useState } from 'react';
import type { CatalogProduct } from '@/services/products';
import { clock } from '@/utils/clock';

const FIRST_ROWS = 4;
const BATCH_ROWS = 3;
const PAUSE_MS = 50;

const NONE: CatalogProduct[] = [];

/** Showcases that have stood whole on the screen: they come back as high as they were. */
const complete = new WeakSet<CatalogProduct[]>();

/** The first rows at once, the others bit by bit: a long showcase must not hold up its page. */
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
