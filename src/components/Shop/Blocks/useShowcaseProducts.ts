import { productList, productsAddress } from '@/services/catalogue/products';
import { useFetch } from '@/services/http/useFetch';

/**
 * The products of a showcase, by a list of ids or a comma-separated string. Showcases with the same
 * ids share one cached response. Without an id nothing is requested.
 */
export function useShowcaseProducts(productsId: string | readonly (string | number)[] = '') {
  const given = typeof productsId === 'string' ? productsId.split(',') : productsId;
  const ids = given.filter(Boolean);
  const { data: products, error } = useFetch(ids.length ? productsAddress(ids) : null, productList);
  return { ids, products, isLoading: ids.length > 0 && !products && !error };
}
