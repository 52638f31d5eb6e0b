/*
 * Finds the recommended products for an AI row and keeps them in state. The cart and wishlist, or
 * the viewed products, give the starting ids; a service turns these into recommended ids, and a
 * second request loads the products. A change of source, count or mode starts a new load, and the
 * stored list is replaced only when it succeeds.
 */
import { useState } from 'react';
import {
  AI_SHOWCASE_TYPE_IMPORT,
  extractCartProductIds,
  extractWishlistProductIds,
} from './aiShowcaseRules';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { useHistory } from '@/contexts/History/HistoryProvider';
import { useWishList } from '@/contexts/WishList/WishListProvider';
import {
  fetchBasedOnYourChoiceIds,
  fetchCartFavoriteRecommendedIds,
  fetchProductsByIds,
} from '@/services/ai/aiShowcase';
import type { CatalogProduct } from '@/services/catalogue/products';
import { useLoad } from '@/stores/useLoad';
import { distinctIds, isValidProductId } from '@/utils/productIds';

export interface AIShowcaseProps {
  title?: string;
  theme?: string;
  /** One of AI_SHOWCASE_TYPE_IMPORT. */
  typeImport?: string;
  itemsCount?: number;
  /** The seeds of "based_on_your_choice" while the history is empty. */
  fallbackProductIds?: string[] | string;
}

export const DEFAULT_COUNT = 6;
export const MAX_VIEWED_IDS = 20;
export const AI_TITLE = 'Sugestões só para você';

/**
 * One shared array, so that the result keeps the same reference while nothing has loaded.
 */
const NONE: CatalogProduct[] = [];

/** The products of an AI row. The previous ones stay while a changed source loads new ones. */
export function useAIShowcaseProducts(options: AIShowcaseProps & { enabled?: boolean }) {
  const { typeImport, itemsCount, fallbackProductIds = [], enabled = true } = options;
  const cartItems = useCartProducts((cart) => cart.cartItems);
  const wishList = useWishList((state) => state.wishList);
  const historyList = useHistory((state) => state.historyList);
  // Undefined until the first success. An empty result also counts as loaded, which ends the
  // first-load state.
  const [products, setProducts] = useState<CatalogProduct[]>();

  // A count of 0 also becomes 6.
  const count = itemsCount || DEFAULT_COUNT;
  const cartIds = extractCartProductIds(cartItems);
  const wishIds = extractWishlistProductIds(wishList);
  const viewedIds = distinctIds(historyList.map(({ productId }) => productId));
  // Joins an array with commas, so ['1', '2'] and '1,2' give the same text. As a string it also
  // compares by value in the dependencies, even if the caller builds a new array on each render.
  const fallback = String(fallbackProductIds);
  // A single viewed product is enough to set the fallback aside; the two are not mixed.
  const seeds = viewedIds.length
    ? viewedIds.slice(0, MAX_VIEWED_IDS)
    : distinctIds(fallback.split(',')).filter(isValidProductId);
  const isByChoice = typeImport === AI_SHOWCASE_TYPE_IMPORT.BASED_ON_YOUR_CHOICE;
  const hasSourceData = enabled && (isByChoice ? seeds : [...cartIds, ...wishIds]).length > 0;

  async function recommendedIds() {
    if (!hasSourceData) return [];
    if (!isByChoice) return fetchCartFavoriteRecommendedIds(cartIds, wishIds, count);
    const ids = await fetchBasedOnYourChoiceIds(seeds, count);
    // If the service recommends nothing, the seeds themselves are shown: with 20 seeds and a count
    // of 6, the first 6.
    return ids.length ? ids : seeds.slice(0, count);
  }

  const { isLoading } = useLoad(
    enabled && (() => recommendedIds().then(fetchProductsByIds)),
    [isByChoice, count, cartItems, wishList, historyList, fallback],
    { onSuccess: setProducts },
  );

  return { products: products ?? NONE, isLoading, hasLoadedOnce: Boolean(products), hasSourceData };
}
