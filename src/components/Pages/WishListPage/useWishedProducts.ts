import { useState } from 'react';
import type { WishEntry } from '@/contexts/WishList/wishStorage';
import { type CatalogProduct, productsAddress } from '@/services/products';
import { useFetch } from '@/services/useFetch';

/** The wishlist's products. `products` is undefined until they are loaded. */
export function useWishedProducts(wishList: WishEntry[]) {
  const ids = wishList.map(({ id }) => id);
  const { data, error, isValidating, mutate } = useFetch<CatalogProduct[]>(productsAddress(ids));
  const [last, setLast] = useState(data);
  if (data && data !== last) setLast(data);

  // After a removal, show the remaining products without waiting for the new response.
  const left = last?.filter(({ productId }) => ids.includes(productId));
  return {
    products: data ?? (left?.length === ids.length ? left : undefined),
    hasFailed: Boolean(error) && !isValidating,
    retry: () => void mutate(),
  };
}
