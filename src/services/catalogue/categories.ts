import { apiClient } from '../http/apiClient';
import { flag, list, number, read, record, text, type ValueOf } from '../http/read';
import { type CatalogProduct, productList } from './products';
import { pathSegment } from '@/utils/pathSegment';

/** The catalogue's category record. Menu entries are in menuCategories.ts. */
const catalogCategory = record({
  Id: number,
  Name: text,
  /** Missing for a top-level category. */
  FatherCategoryId: number,
  IsActive: flag,
});

const similarCategory = record({ CategoryId: number });

/** Returns an empty record when the category doesn't exist or the request fails. */
export async function getCategoryById(
  id: string | number,
): Promise<ValueOf<typeof catalogCategory>> {
  try {
    const { data } = await apiClient.get(`/api/catalog/pvt/category/${pathSegment(id)}`);
    return read(catalogCategory, data);
  } catch {
    return {};
  }
}

/** One page of the products that match a catalogue filter query, such as "C:/1/11/". */
export async function getProductsCategoryPath(
  fq: string,
  { page = 1, sort = '' } = {},
): Promise<CatalogProduct[]> {
  try {
    const { data } = await apiClient.get(
      `/api/catalog_system/pub/products/search?fq=${fq}&page=${page}&O=${sort}`,
    );
    return read(productList, data);
  } catch {
    return [];
  }
}

/** The product's first similar category, or undefined when it has none. */
export async function getSimilarCategoryByProductId(
  productId: string | number,
): Promise<ValueOf<typeof similarCategory> | undefined> {
  try {
    const { data } = await apiClient.get(
      `/catalog/pvt/product/${pathSegment(productId)}/similarcategory`,
    );
    return read(list(similarCategory), data)[0];
  } catch {
    return {};
  }
}
