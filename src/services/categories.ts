import { cleanList, cleanRecord } from './cleanResponse';
import { apiClient } from './http/apiClient';
import { type CatalogProduct, cleanProducts } from './products';
import { pathSegment } from '@/utils/pathSegment';

/** A category as the catalogue itself keeps it; the menu's entries are in menuCategories. */
export interface CatalogCategory {
  Id?: number;
  Name?: string;
  /** Missing for a top-level category. */
  FatherCategoryId?: number;
  IsActive?: boolean;
}

export interface SimilarCategory {
  CategoryId?: number;
}

/** An empty record when there is no such category, or when it can't be had. */
export async function getCategoryById(id: string | number): Promise<CatalogCategory> {
  try {
    const { data } = await apiClient.get(`/api/catalog/pvt/category/${pathSegment(id)}`);
    return cleanRecord<CatalogCategory>(data);
  } catch {
    return {};
  }
}

/** One page of what the catalogue holds under a filter of its own language, such as "C:/1/11/". */
export async function getProductsCategoryPath(
  fq: string,
  { page = 1, sort = '' } = {},
): Promise<CatalogProduct[]> {
  try {
    const { data } = await apiClient.get(
      `/api/catalog_system/pub/products/search?fq=${fq}&page=${page}&O=${sort}`,
    );
    return cleanProducts(data);
  } catch {
    return [];
  }
}

/** The category of products like this one; nothing when there is none. */
export async function getSimilarCategoryByProductId(
  productId: string | number,
): Promise<SimilarCategory | undefined> {
  try {
    const { data } = await apiClient.get(
      `/catalog/pvt/product/${pathSegment(productId)}/similarcategory`,
    );
    return cleanList<SimilarCategory>(data)[0];
  } catch {
    return {};
  }
}
