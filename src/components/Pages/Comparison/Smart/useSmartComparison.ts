/*
 * Loads the compared products and then an AI comparison of them, as two chained loads. The first
 * turns the entries into products and also copies them into state, so the cards can outlive a
 * later failure. Its result starts the second, which checks the categories and asks for the
 * general and the technical comparison. Both results are merged into one object for the screen,
 * with `NO_COMPARISON` filling in while there is nothing to show.
 */
import { useState } from 'react';
import type { ComparisonEntry } from '../useComparisonList';
import {
  buildSmartComparisonView,
  buildTechnicalSpecsView,
  COMPARISON_TONE,
  type ComparisonProduct,
  type Purpose,
  PURPOSE_TO_TARGET_AUDIENCE,
  type TechnicalSpecView,
  toComparisonProduct,
} from './comparisonViews';
import { MAX_COMPARE_PRODUCTS } from '@/contexts/Cart/comparison';
import { fetchGeneralComparison, fetchSpecsComparison } from '@/services/ai/comparisons';
import { getProductsByIds } from '@/services/catalogue/products';
import { useLoad } from '@/stores/useLoad';
import { areCategoriesComparable, getComparisonCategoryInfo } from '@/utils/comparisonRules';

/**
 * One shared object for the cases without a comparison, so its arrays keep their identity between
 * renders and must not be changed in place.
 */
const NO_COMPARISON = {
  smart: buildSmartComparisonView(),
  specs: [] as TechnicalSpecView[],
  /** The short names of the compared products, in the order of each spec's values. */
  productNames: [] as string[],
};

const NOT_COMPARABLE =
  'Esses produtos pertencem a categorias diferentes e não podem ser comparados.';

/** The products in the order of the list, without repeated and unknown ids. */
async function fetchProductsImpl(entries: ComparisonEntry[]): Promise<ComparisonProduct[]> {
  // Keeps the first entry of each id: 7, 9, 7 becomes 7, 9, with the model of the first 7.
  const distinct = entries.filter(
    ({ id }, at) => entries.findIndex((each) => each.id === id) === at,
  );
  const records = distinct.length ? await getProductsByIds(distinct.map(({ id }) => id)) : [];
  return distinct.flatMap((entry) => {
    // The records may come in another order, so each entry looks up its own. Ids are compared as
    // strings, and an entry without a record drops out through the empty array.
    const record = records.findLast(({ productId }) => String(productId) === entry.id);
    return record ? toComparisonProduct(record, entry) : [];
  });
}

async function fetchComparisonImpl(products: ComparisonProduct[], purpose: Purpose) {
  if (products.length < 2) return NO_COMPARISON;
  const compared = products.slice(0, MAX_COMPARE_PRODUCTS);
  const kinds = compared.map(({ categories }) => getComparisonCategoryInfo(categories));
  // Tests each pair once: with three products the first meets the second and third, the second
  // meets the third, and the last has nothing left to meet. One mismatch ends the comparison
  // before a request is sent.
  if (!kinds.every((a, at) => kinds.slice(at + 1).every((b) => areCategoriesComparable(a, b)))) {
    return { ...NO_COMPARISON, smart: { summary: NOT_COMPARABLE, details: '' } };
  }
  const request = {
    products_ids: compared.map(({ id }) => id),
    target_audience: PURPOSE_TO_TARGET_AUDIENCE[purpose],
    tone: COMPARISON_TONE,
  };
  // The two requests run side by side, and if either fails the whole comparison fails, so no half
  // result is returned.
  const [general, specs] = await Promise.all([
    fetchGeneralComparison(request),
    fetchSpecsComparison(request),
  ]);
  return {
    smart: buildSmartComparisonView(general),
    specs: buildTechnicalSpecsView(specs),
    productNames: compared.map(({ shortName }) => shortName),
  };
}

/** Loads the products and then their comparison, again for each visit, list and purpose. */
export function useSmartComparison(entries: ComparisonEntry[], purpose: Purpose, visit: number) {
  // Kept apart from the request, because the cards stay after a failed one.
  const [products, setProducts] = useState<ComparisonProduct[]>([]);
  // `purpose` is a dependency although the products don't need it: a new purpose fetches them
  // again, and the fresh array restarts the second load, which depends on `loaded` alone.
  const {
    data: loaded,
    isLoading,
    error,
    reload,
  } = useLoad(visit > 0 && (() => fetchProductsImpl(entries)), [entries, purpose, visit], {
    onSuccess: (result) => setProducts(result),
  });
  const comparison = useLoad(loaded && (() => fetchComparisonImpl(loaded, purpose)), [loaded]);
  // Visit 0 counts as loading, as nothing has been asked for yet. `hasFailed` concerns the product
  // load and stays false while earlier products can still be shown.
  return {
    isLoading: !visit || isLoading || comparison.isLoading,
    hasFailed: Boolean(error) && !products.length,
    retry: reload,
    products,
    ...(comparison.data ?? NO_COMPARISON),
  };
}
