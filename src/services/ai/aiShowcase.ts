// The products of the home's AI rows. No function here rejects: a failure gives fewer products.

import { type CatalogProduct, productList, productsAddress } from '../catalogue/products';
import { list, read } from '../http/read';
import { AI_LIMIT } from '../http/limits';
import { recommend, type Recommendation, recommendation } from './recommend';
import { http } from '@/platform/http';
import { printError } from '@/utils/printError';
import { distinctIds, isValidProductId, trimmedId } from '@/utils/productIds';

const MAX_SEEDS = 3;

const recommendIds = (showcase: string, body: object, count: number) =>
  recommend(showcase, body, count).then(
    (entries) => distinctIds(entries.map(({ productId }) => productId)),
    (): string[] => [],
  );

export async function fetchCartFavoriteRecommendedIds(
  cartIds: string[],
  wishlistIds: string[],
  count: number,
): Promise<string[]> {
  const body = { carrinho: cartIds, favoritos: wishlistIds };
  const ids = await recommendIds('vitrine_recomendacoes_contextuais', body, count);
  return ids.filter(isValidProductId).slice(0, count);
}

const fetchPdpRecommendedIds = (productId: string, count: number) =>
  recommendIds('vitrine_pdp_inteligente', { product_id: productId }, count);

/** Asks for one seed after another, until there are enough ids. */
export async function fetchBasedOnYourChoiceIds(seeds: string[], count: number): Promise<string[]> {
  const found = new Set<string>();
  for (const seed of seeds.slice(0, MAX_SEEDS)) {
    for (const id of await fetchPdpRecommendedIds(seed, count)) if (id !== seed) found.add(id);
    if (found.size >= count) break;
  }
  return [...found].slice(0, count);
}

/** Cleans a list of product records, or a single one. Some carry their id under another name. */
const toProducts = (body: unknown): CatalogProduct[] =>
  read(
    productList,
    read(list(recommendation), [body].flat()).map((each) => ({
      ...each,
      productId: trimmedId(each.productId ?? each.ProductId ?? each.id),
    })),
  );

async function loadProducts(ids: string[], failure: string): Promise<CatalogProduct[]> {
  try {
    return toProducts((await http.get(productsAddress(ids), AI_LIMIT)).data);
  } catch (error) {
    printError(failure, error);
    return [];
  }
}

const fetchProductById = (id: string) => loadProducts([id], `Error fetching product ${id}:`);

/** The products in the order of `ids`. When the batch gives none, each is requested alone. */
export async function fetchProductsByIds(ids: string[]): Promise<CatalogProduct[]> {
  if (!ids.length) return [];
  const inOrder = (products: CatalogProduct[]) =>
    ids.flatMap((id) => products.findLast(({ productId }) => productId === id) ?? []);
  const batch = await loadProducts(ids, 'Error fetching AI showcase products batch:');
  if (!batch.length) return inOrder((await Promise.all(ids.map(fetchProductById))).flat());
  const ordered = inOrder(batch);
  return ordered.length ? ordered : batch;
}

/** The products in the order of the response. When the batch gives none, they load one by one. */
async function fetchProducts(ids: string[]): Promise<CatalogProduct[]> {
  if (!ids.length) return [];
  const products = await loadProducts(ids, 'Error fetching last viewed showcase products batch:');
  if (!products.length) for (const id of ids) products.push(...(await fetchProductById(id)));
  return products;
}

const isFullProductPayload = ({ productName, items }: Recommendation) =>
  Boolean(productName) && Array.isArray(items) && items.length > 0;

async function fetchProductsFromAI(viewedIds: string[], count: number): Promise<CatalogProduct[]> {
  try {
    const entries = await recommend('vitrine_ultimos_vistos', { yourviews: viewedIds }, count);
    const full = entries.filter(isFullProductPayload);
    if (full.length) return toProducts(full);
    const ids = entries.map((each) => trimmedId(each.productId ?? each.product_id ?? each.id));
    return await fetchProducts(ids.filter(Boolean).slice(0, count));
  } catch (error) {
    printError('Error fetching vitrine_ultimos_vistos:', error);
    return [];
  }
}

const uniqueProducts = (products: CatalogProduct[]) =>
  products.filter(
    ({ productId }, at) => products.findIndex((other) => other.productId === productId) === at,
  );

/** The products that follow from the viewed ones or, without any, the viewed products themselves. */
export async function fetchLastViewedProducts(
  viewedIds: string[],
  count: number,
): Promise<CatalogProduct[]> {
  const recommended = await fetchProductsFromAI(viewedIds, count);
  return uniqueProducts(
    recommended.length ? recommended : await fetchProducts(viewedIds.slice(0, count)),
  );
}
