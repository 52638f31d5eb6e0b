import { useEffect, useState } from 'react';
import { useHistory } from '@/contexts/History/HistoryProvider';
import { type CatalogProduct, getProductsByIds } from '@/services/products';

const SHOWN = 2;

/** The products seen last, for a list that shows them; nothing until they have come. */
export function useRecentProducts(isRecent = false): CatalogProduct[] | undefined {
  const history = useHistory(({ historyList }) => (isRecent ? historyList : undefined));
  const [products, setProducts] = useState<CatalogProduct[]>();

  useEffect(() => {
    if (!history?.length) return;
    let isWanted = true;
    getProductsByIds(history.map(({ productId }) => productId)).then(
      (found) => isWanted && setProducts(found.slice(0, SHOWN)),
      () => {},
    );
    return () => {
      isWanted = false;
    };
  }, [history]);

  return isRecent ? products : undefined;
}
