import { useEffect } from 'react';
import type { OrderFormItem } from '@/services/checkout/orderForm';
import { productList, productsAddress } from '@/services/catalogue/products';
import { useFetch } from '@/services/http/useFetch';
import { useProduct } from '@/stores/useProduct';

/** Loads a line's catalogue record and puts it in the product cache for the product page. */
export function useItemRecord(line: OrderFormItem) {
  const { productId } = line;
  const { data, error, isLoading } = useFetch(productsAddress([productId]), productList);
  const known = useProduct(({ productMap }) => productMap[productId]);
  const fetched = Array.isArray(data) ? data[0] : undefined;

  useEffect(() => {
    if (fetched) useProduct.getState().setProductCache(productId, fetched);
  }, [productId, fetched]);

  const record = fetched ?? known;
  // While SWR retries a failed request, the row renders without the record.
  return { record, isLoading: isLoading && !record && !error };
}
