import { useState } from 'react';
import type { WishEntry } from '@/contexts/WishList/wishStorage';
import { productList, productsAddress } from '@/services/catalogue/products';
import { useFetch } from '@/services/http/useFetch';

/** The wishlist's products. `products` is undefined until they are loaded. */
export function useWishedProducts(wishList: WishEntry[]) {
  const ids = wishList.map(({ id }) => id);
  const { data, error, isValidating, mutate } = useFetch(productsAddress(ids), productList);
  const [last, setLast] = useState({ ids, data });
  if (data && data !== last.data) setLast({ ids, data });

  // After a removal, show the remaining products without waiting for the new response.
  const isRemoval = ids.every((id) => last.ids.includes(id));
  const left = last.data?.filter(({ productId }) => ids.includes(productId));
  return {
    products: data ?? (isRemoval ? left : undefined),
    hasFailed: Boolean(error) && !isValidating,
    retry: () => void mutate(),
  };
}
