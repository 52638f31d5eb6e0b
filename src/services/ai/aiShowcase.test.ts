/*
 * Checks the AI rows against a sandbox that fakes the recommendation and catalogue answers.
 * Besides the resulting ids and their order, the tests count requests, since stopping early and
 * falling back to single loads show there.
 */
import type { CatalogProduct } from '../catalogue/products';
import {
  fetchBasedOnYourChoiceIds,
  fetchCartFavoriteRecommendedIds,
  fetchLastViewedProducts,
  fetchProductsByIds,
} from './aiShowcase';

const [A, B, C] = ['101000', '701000', '901000'];
const PRODUCTS = '/yourviews';
const record = (id: string) => sandbox.state.catalogue.byIds([id])[0]!;
const idsOf = (products: CatalogProduct[]) => products.map(({ productId }) => productId);
const recommend = (...recomendacoes: object[]) =>
  sandbox.fault('POST /ai/', { status: 200, body: { data: { recomendacoes } } });
const byId = (...ids: unknown[]) => ids.map((productId) => ({ productId }));

// The failures below are deliberate and get printed.
beforeEach(() => jest.spyOn(console, 'error').mockReturnValue());
afterEach(() => jest.restoreAllMocks());

test('cart and wishlist recommendations are valid, distinct and cut to the count', async () => {
  // 'x1' and null are no valid ids, 7 and ' 7' are the same one, and '9' exceeds the count of 2.
  recommend(...byId('x1', 7, ' 7', null, '8', '9'));
  expect(await fetchCartFavoriteRecommendedIds([A], [B], 2)).toEqual(['7', '8']);
  expect(JSON.parse(sandbox.requests('POST /ai/')[0]!.body)).toEqual({
    carrinho: [A],
    favoritos: [B],
  });
});

// With a count of 1, seed '1' yields '2' and the search stops. With 6, seed '2' adds '1', seed '3'
// adds nothing, and the limit of three seeds keeps '4' from being asked.
test.each([
  [1, ['2'], 1],
  [6, ['2', '1'], 3],
])('asking for %i ids skips the seed itself and stops in time', async (count, ids, requests) => {
  recommend(...byId('1', '2'));
  expect(await fetchBasedOnYourChoiceIds(['1', '2', '3', '4'], count)).toEqual(ids);
  expect(sandbox.requests('POST /ai/')).toHaveLength(requests);
});

test('products come in the order asked, and one by one after a failed batch', async () => {
  sandbox.fault(PRODUCTS, { status: 200, body: [record(B), record(A)], times: 1 });
  expect(idsOf(await fetchProductsByIds([A, C, B]))).toEqual([A, B]);
  sandbox.fault(PRODUCTS, { status: 500, times: 1 });
  expect(idsOf(await fetchProductsByIds([B, '404', A]))).toEqual([B, A]);
  // One batch, then a failed batch and three single requests, for B, '404' and A.
  expect(sandbox.requests(PRODUCTS)).toHaveLength(5);
});

// In the first row the bare id A is ignored because full records exist. In the second, three ids
// are cut to two.
test.each<[string, () => void, string[]]>([
  ['full records, once each', () => recommend(record(C), record(C), ...byId(A)), [C]],
  ['ids under any name', () => recommend({ product_id: C }, { id: B }, ...byId(A)), [C, B]],
  ['the viewed products for unknown ids', () => recommend(...byId('404')), [A, B]],
  [
    'the viewed products after a failure',
    () => sandbox.fault('POST /ai/', { status: 500 }),
    [A, B],
  ],
])('the last-viewed row shows %s', async (_, arrange, ids) => {
  arrange();
  expect(idsOf(await fetchLastViewedProducts([A, B, C], 2))).toEqual(ids);
});
