import { apiClient } from './http/apiClient';
import type { CatalogProduct } from './products';
import { environmentConstants } from '@/config/environmentConstants';

/** How many products the back ends put on a page. */
export const PAGE_SIZE = 10;

interface Found<Product> {
  products: Product[];
  /** On all pages together; 0 when the answer doesn't say. */
  total: number;
}

interface Wanted {
  /** Without it, the first 50 products at once. */
  page?: number;
  /** A code of `SORTING_OPTIONS`, or of `SEARCH_SORTING_OPTIONS` for a search by facets. */
  sort?: string;
}

/** What the catalogue holds under a filter of its own language, such as "C:/1/11/". */
export async function searchCatalogue(
  filter: string,
  { page, sort }: Wanted,
): Promise<Found<CatalogProduct>> {
  const { data } = await apiClient.get<(CatalogProduct & { resources?: string })[]>(
    `/api/catalog_system/pub/products/search?${page ? `page=${page}` : '_from=1&_to=50'}` +
      `&fq=${filter}${sort ? `&O=${sort}` : ''}`,
  );
  const products = data || [];
  // Each record says where it stands: "0-9/23".
  const total = parseInt(products[0]?.resources?.split('/')[1] ?? '', 10) || 0;
  return { products, total };
}

/** What is left of a category by facets: "category-1/1/cor/preto". Only the products' ids come. */
export async function searchByFacets(
  facets: string,
  { page, sort }: Wanted,
): Promise<Found<Pick<CatalogProduct, 'productId'>>> {
  const path = encodeURIComponent(facets).replaceAll('%2F', '/');
  const { data } = await apiClient.get<{
    products?: Pick<CatalogProduct, 'productId'>[];
    recordsFiltered?: number;
  }>(
    `${environmentConstants.ADMIN_API}/super-app/intelligent-search/autocomplete/product_search` +
      `?facets=${path}&page=${page}&count=${PAGE_SIZE}${sort ? `&sort=${sort}` : ''}`,
  );
  return { products: data.products ?? [], total: data.recordsFiltered ?? 0 };
}
