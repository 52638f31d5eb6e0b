import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo, useState } from 'react';
import type { ComparedProduct } from '@/contexts/Cart/useCartProducts';
import { MAX_COMPARE_PRODUCTS } from '@/contexts/Cart/comparison';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';

export interface ComparisonEntry {
  id: string;
  model?: string;
}

/** Accepts records and plain ids, and drops those without an id. */
const toEntries = (list: readonly (ComparedProduct | string | number)[]): ComparisonEntry[] =>
  list
    .map((entry) => (typeof entry === 'object' ? entry : { id: entry, model: undefined }))
    .map(({ id, model }) => ({ id: String(id ?? '').trim(), model }))
    .filter(({ id }) => id);

/**
 * The products to compare: those that the browser address names, otherwise the cart context's list.
 * `visit` is 0 until the screen has the focus and rises each time that it gains it.
 */
export function useComparisonList(addressIds?: string) {
  const list = useCartProducts((cart) => cart.productIdCompareToProducts);
  const entries = useMemo(
    () => toEntries(addressIds?.split('-').slice(0, MAX_COMPARE_PRODUCTS) ?? list),
    [addressIds, list],
  );
  const [visit, setVisit] = useState(0);
  useFocusEffect(useCallback(() => setVisit((count) => count + 1), []));
  return { entries, visit };
}
