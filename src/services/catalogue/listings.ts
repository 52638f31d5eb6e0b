import { apiClient } from '../http/apiClient';
import { listInPlace, number, read, record, text } from '../http/read';
import { type CatalogProduct, productList } from './products';
import { environmentConstants } from '@/config/environmentConstants';
import { pathSegment } from '@/utils/pathSegment';

/** The page size of the catalogue and search back ends. */
export const PAGE_SIZE = 10;

interface ProductPage<Product> {
  products: Product[];
  /** The count over all pages; 0 when the response doesn't include it. */
  total: number;
  /** How many records the page held, unusable ones included. Paging must count with this. */
  received: number;
}

interface PageRequest {
  /** Without a page, the first 50 products are requested. */
  page?: number;
  /** A code of `SORTING_OPTIONS`, or of `SEARCH_SORTING_OPTIONS` for a search by facets. */
  sort?: string;
}

/** The products that match a catalogue filter query, such as "C:/1/11/". */
export async function searchCatalogue(
  filter: string,
  { page, sort }: PageRequest,
): Promise<ProductPage<CatalogProduct>> {
  const { data } = await apiClient.get(
    `/api/catalog_system/pub/products/search?${page ? `page=${page}` : '_from=1&_to=50'}` +
      `&fq=${filter}${sort ? `&O=${sort}` : ''}`,
  );
  const products = read(productList, data);
  // Each record carries the page's range and the total: "0-9/23".
  const range = products.find(({ resources }) => resources)?.resources;
  const total = parseInt(String(range).split('/')[1] ?? '', 10) || 0;
  return { products, total, received: Array.isArray(data) ? data.length : products.length };
}

const foundProducts = record({
  products: listInPlace(record({ productId: text }), {}),
  recordsFiltered: number,
});

/** The ids of the products that match a facet path, such as "category-1/1/cor/preto". */
export async function searchByFacets(
  facets: string,
  { page, sort }: PageRequest,
): Promise<ProductPage<Pick<CatalogProduct, 'productId'>>> {
  const path = encodeURIComponent(facets).replaceAll('%2F', '/');
  const { data } = await apiClient.get(
    `${environmentConstants.ADMIN_API}/super-app/intelligent-search/autocomplete/product_search` +
      `?facets=${path}&page=${page}&count=${PAGE_SIZE}${sort ? `&sort=${sort}` : ''}`,
  );
  const { products = [], recordsFiltered: total = 0 } = read(foundProducts, data);
  return {
    products: products.flatMap(({ productId }) => (productId ? { productId } : [])),
    total,
    received: products.length,
  };
}

/** The first 50 products of a landing page's collection. `sort` is a code of `SORTING_OPTIONS`. */
export async function searchLandingCollection(id: string, sort: string): Promise<CatalogProduct[]> {
  const { data } = await apiClient.get(
    'api/catalog_system/pub/products/search?_from=0&_to=49' +
      `&fq=productClusterIds:${pathSegment(id)}${sort ? `&O=${sort}` : ''}`,
  );
  return read(productList, data);
}
