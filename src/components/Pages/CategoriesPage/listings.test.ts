/*
 * Checks which requests `createListing` sends in its different modes, and how it filters, orders
 * and deduplicates the products. The queries are read from the `product` requests that the global
 * `sandbox` has recorded. A table covers one query per mode; the tests after it cover filtering on
 * the client and hand-picked products.
 */
import { type Choice, createListing, type ListingParams } from './listings';
import { NO_SORT, SORTING_OPTIONS, type SortOption } from '@/components/Shop/Filters/sorting';
import type { Category } from '@/services/catalogue/menuCategories';

const NOTEBOOKS: Category = { id: 1, name: 'Notebooks' };
/**
 * With its parent the search path is `C:/1/12/`, while `NOTEBOOKS`, which has none, gets `C:/1/`.
 */
const GAMER: Category = { id: 12, name: 'Gamer', parentId: 1 };
const BEST_SELLERS: Category = {
  id: 901,
  name: 'Mais vendidos',
  content: [{ id: '2001', type: 'collection', value: '2001' }],
};
const CHEAPEST = SORTING_OPTIONS.find(({ Value }) => Value === 'Menor Preço')!;
const BLACK = { FieldValueId: 'cor/preto', Value: 'Preto' };
/**
 * `FieldValueId` goes into the facets path unchanged and in the order of the filters, as the
 * filtered row of the table shows.
 */
const LILAC = { FieldValueId: 'cor/branco-e-lilas', Value: 'Branco e lilás' };
const RAM = { FieldValueId: 'memoria-ram/16-gb-ddr5', Value: '16 GB DDR5' };

const choose = (sort: SortOption = NO_SORT, ...filters: Choice['filters']) => ({ filters, sort });
/**
 * Keeps what follows the `?` and drops the lookups by `productIds=`, so that only real searches
 * are compared.
 */
const searches = () =>
  sandbox
    .requests('product')
    .map(({ route }) => route.split('?')[1]!)
    .filter((query) => !query.startsWith('productIds='));

// The columns are name, parameters, choice, page and the one expected query. Category rows carry
// `page`, while the unpaged modes ask for `_from=1&_to=50`.
test.each<[string, ListingParams, Choice, number, string]>([
  ['a category', { item: NOTEBOOKS }, choose(), 1, 'page=1&fq=C:/1/'],
  ['a sub-category', { item: GAMER }, choose(CHEAPEST), 2, 'page=2&fq=C:/1/12/&O=OrderByPriceASC'],
  [
    'a filtered category',
    { item: GAMER },
    choose(CHEAPEST, LILAC, RAM),
    1,
    'facets=category-1/1/category-2/12/cor/branco-e-lilas/memoria-ram/16-gb-ddr5&page=1&count=10&sort=price:asc',
  ],
  ['a collection', { item: BEST_SELLERS }, choose(), 1, '_from=1&_to=50&fq=productClusterIds:2001'],
  [
    'products seen last',
    { item: NOTEBOOKS, recent: [{ productId: '702000' }, { productId: '103000' }] },
    choose(CHEAPEST),
    1,
    '_from=1&_to=50&fq=productId:702000,productId:103000&O=OrderByPriceASC',
  ],
])('the request for %s', async (_, params, choice, page, query) => {
  const { items: products } = await createListing(params)(choice, page);
  // Without this, a well-formed query that finds nothing would pass.
  expect(products.length).toBeGreaterThan(0);
  expect(searches()).toEqual([query]);
});

test('a custom menu is filtered by its products’ fields', async () => {
  const listing = createListing({ item: BEST_SELLERS });
  // The listing remembers these products, so the filtered call below matches against them without
  // searching the collection again.
  const all = await listing(choose(), 1);
  expect(all).toMatchObject({ total: all.items.length, isLast: true });

  const black = await listing(choose(CHEAPEST, BLACK), 1);
  expect(black.total).toBeLessThan(all.items.length);
  expect(black.items.every(({ Cor }) => (Cor as string[])[0] === 'Preto')).toBe(true);
  // Index 0 is the collection's search. The matches are then sorted by a second search for their
  // ids.
  expect(searches()[1]).toMatch(/^_from=1&_to=50&fq=(productId:\d+,?)+&O=OrderByPriceASC$/);

  // No product matches this value, so the listing falls back to all of them.
  const nothing = await listing(choose(NO_SORT, { FieldValueId: 'cor/x', Value: 'Xadrez' }), 1);
  expect(nothing.total).toBe(all.total);
});

test('hand-picked products keep their order and appear once', async () => {
  // The `categoryId` leads `loadMenu` past its product and collection branches to the list of ids.
  const content = ['702000', '103000', '702000'].map((id) => ({ id, categoryId: '1' }));
  const { items: products } = await createListing({ item: { id: 903, name: 'Escolhas', content } })(
    choose(),
    1,
  );
  expect(products.map(({ productId }) => productId)).toEqual(['702000', '103000']);
  // Without a sort the ids are looked up directly.
  expect(searches()).toEqual([]);
});
