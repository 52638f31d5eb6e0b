import { useState } from 'react';
import type { WishEntry } from '@/contexts/WishList/wishStorage';
import { type CatalogProduct, productsAddress } from '@/services/products';
import { useFetch } from '@/services/useFetch';

/** The wishlist's products, or undefined until they are loaded. */
export function useWishedProducts(wishList: WishEntry[]): CatalogProduct[] | undefined {
  const ids = wishList.map(({ id }) => id);
  const { data } = useFetch<CatalogProduct[]>(productsAddress(ids));
  const [last, setLast] = useState(data);
  if (data && data !== last) setLast(data);
  if (data) return data;

  // After a removal, show the remaining products without waiting for the new response.
  const left = last?.filter(({ productId }) => ids.includes(productId));
  return left?.length === ids.length ? left : undefined;
}
