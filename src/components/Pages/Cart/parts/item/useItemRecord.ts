import { useEffect } from 'react';
import { setDiscounts, useCartState } from '@/contexts/Cart/cartState';
import { type CatalogProduct, productsAddress } from '@/services/products';
import { useFetch } from '@/services/useFetch';
import { useProduct } from '@/stores/useProduct';

/** The catalogue's record of a line's product, which the product page then has at hand. */
export function useItemRecord(productId: string) {
  const { data, error, isLoading } = useFetch<CatalogProduct[]>(productsAddress([productId]));
  const known = useProduct(({ productMap }) => productMap[productId]);
  const fetched = Array.isArray(data) ? data[0] : undefined;

  useEffect(() => {
    if (fetched) useProduct.getState().setProductCache(productId, fetched);
  }, [productId, fetched]);

  const record = fetched ?? known;
  const clusters = record?.productClusters;
  useEffect(() => {
    if (!clusters) return;
    // One product decides the discounts of the payment options: the first, or one with a boleto's.
    const isFirst = !Object.keys(useCartState.getState().discounts).length;
    if (isFirst || Object.values(clusters).includes('boleto5')) setDiscounts(clusters);
  }, [clusters]);

  // What failed is asked for once more, while the line does without.
  return { record, isLoading: isLoading && !record && !error };
}
