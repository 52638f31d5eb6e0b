import { type CatalogProduct, productList, productsAddress } from '../catalogue/products';
import { read } from '../http/read';
import { AI_LIMIT } from '../http/limits';
import { recommend } from './recommend';
import { http } from '@/platform/http';
import { printError } from '@/utils/printError';

/** The ids of the products recommended with this one, best first. */
async function getRelatedProductIds(productId: string, count: number): Promise<string[]> {
  const found = await recommend('vitrine_pdp_inteligente', { product_id: productId }, count);
  return found.flatMap((each) => each.productId || []);
}

/** Never rejects: a failed lookup gives no record. */
async function fetchProductDetails(productId: string): Promise<CatalogProduct[]> {
  try {
    return read(productList, (await http.get(productsAddress([productId]), AI_LIMIT)).data);
  } catch (error) {
    printError(`SmartRecommender: error fetching product ${productId}:`, error);
    return [];
  }
}

/** The records of the recommended products, looked up one after another. Repeated ones stay. */
export async function getRelatedProducts(
  productId: string,
  count: number,
): Promise<CatalogProduct[]> {
  const products: CatalogProduct[] = [];
  for (const id of await getRelatedProductIds(productId, count)) {
    products.push(...(await fetchProductDetails(id)));
  }
  return products;
}
