import { useEffect } from 'react';
import { isGift } from '@/contexts/Cart/lineRules';
import { setDiscounts, useCartProducts } from '@/contexts/Cart/useCartProducts';
import type { OrderFormItem } from '@/services/checkout/orderForm';
import { productList, productsAddress } from '@/services/catalogue/products';
import { useFetch } from '@/services/http/useFetch';
import { useProduct } from '@/stores/useProduct';

/** Loads a line's catalogue record and puts it in the product cache for the product page. */
export function useItemRecord(line: OrderFormItem) {
  const { productId } = line;
  const isPaidFor = !isGift(line);
  const { data, error, isLoading } = useFetch(productsAddress([productId]), productList);
  const known = useProduct(({ productMap }) => productMap[productId]);
  const fetched = Array.isArray(data) ? data[0] : undefined;

  useEffect(() => {
    if (fetched) useProduct.getState().setProductCache(productId, fetched);
  }, [productId, fetched]);

  const record = fetched ?? known;
  const clusters = record?.productClusters;
  useEffect(() => {
    if (!clusters || !isPaidFor) return;
    // One product decides the payment discounts: the first to load, or one in the "boleto5"
    // cluster. A gift decides nothing.
    const isFirst = !Object.keys(useCartProducts.getState().discounts).length;
    if (isFirst || Object.values(clusters).includes('boleto5')) setDiscounts(clusters);
  }, [clusters, isPaidFor]);

  // While SWR retries a failed request, the row renders without the record.
  return { record, isLoading: isLoading && !record && !error };
}
