import { useState } from 'react';
import { useHistory } from '@/contexts/History/HistoryProvider';
import { type CatalogProduct, getProductsByIds } from '@/services/catalogue/products';
import { useLoad } from '@/stores/useLoad';

const SHOWN = 2;

/** The most recently viewed products. They stay while a changed history loads, and if that fails. */
export function useRecentProducts(isRecent = false): CatalogProduct[] | undefined {
  const history = useHistory(({ historyList }) => (isRecent ? historyList : undefined));
  const [products, setProducts] = useState<CatalogProduct[]>();
  const ids = history?.map(({ productId }) => productId) ?? [];
  useLoad(ids.length > 0 && (() => getProductsByIds(ids)), [history], {
    onSuccess: (found) => setProducts(found.slice(0, SHOWN)),
  });
  return isRecent ? products : undefined;
}
