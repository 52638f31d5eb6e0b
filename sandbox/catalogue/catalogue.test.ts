/*
 * Checks the generated products first as plain data, then through the HTTP search: paging and
 * order, filter counts, and free text. Expected results are mostly worked out from the same
 * `sandbox.state.catalogue` that the server answers from, so they follow changes to the product
 * lines, while the page ranges are written out and do not.
 */
import { categories } from './data/categories.ts';
import { offerOf } from './data/product.ts';

/**
 * Signs in for each request, so no test depends on a token that another has expired. A failed
 * status throws instead of being read as data.
 */
async function ask<T>(path: string): Promise<T> {
  const { IdToken } = sandbox.state.userPool.signIn();
  const headers = { authorization: `Bearer ${IdToken}` };
  const answer = await nodeFetch(sandbox.origin + path, { headers });
  if (!answer.ok) throw new Error(`${answer.status} for ${path}`);
  return answer.json();
}

test('every product record is complete and consistent', () => {
  const { products } = sandbox.state.catalogue;
  // The set drops duplicates, so an equal size proves the ids unique. It serves again below to
  // check that kits name existing products.
  const ids = new Set(products.map(({ productId }) => productId));
  expect(ids.size).toBe(products.length);
  expect(products.length).toBeGreaterThanOrEqual(200);
  expect(products.some((product) => !offerOf(product).IsAvailable)).toBe(true);

  const paths = categories.flatMap((top) => top.children.map((child) => `/${top.id}/${child.id}/`));
  for (const product of products) {
    const { Price, ListPrice, Installments, buyTogether } = offerOf(product);
    const listed = [...product.Icones, ...product.Filtros, ...product['Ficha técnica']];
    // Each check gives its label when it fails and false otherwise, so the list ends up naming
    // every fault of the product. Braces in the text would be a placeholder left unfilled. For
    // installments, 10 payments of 33.33 against a total of 333.33 are 0.03 apart, within the
    // 0.051 allowed.
    const unsound = [
      !paths.includes(product.categoriesIds[0]!) && 'category',
      !(Price > 0 && Price <= ListPrice) && 'prices',
      listed.some((name) => !(product[name] as string[])?.[0]) && 'a feature without value',
      /undefined|[{}]/.test(product.productName + product.description) && 'text',
      buyTogether.some((id) => !ids.has(id)) && 'kit',
      // Each installment is rounded to a cent.
      Installments.some(
        ({ NumberOfInstallments: count, Value, TotalValuePlusInterestRate: total }) =>
          Math.abs(count * Value - total) > count * 0.0051,
      ) && 'installments',
    ].filter(Boolean);
    expect([product.productName, unsound]).toEqual([product.productName, []]);
  }
});

test('a listing shows every product of its category once, in the order asked for', async () => {
  type Found = { productId: string; resources: string; items: [] };
  const search = '/proxy/api/catalog_system/pub/products/search?fq=C:/1/11/&O=OrderByPriceASC';
  // With 23 products at ten to a page, the fourth page lies past the end and must come back empty,
  // which is why its `resources` is undefined.
  const pages = await Promise.all(
    [1, 2, 3, 4].map((page) => ask<Found[]>(`${search}&page=${page}`)),
  );
  // `filter` makes a new array, so sorting it leaves the catalogue's own order alone. The sort is
  // stable, so products of equal price are expected in catalogue order.
  const expected = sandbox.state.catalogue.products
    .filter(({ categoryId }) => categoryId === '11')
    .sort((a, b) => offerOf(a).Price - offerOf(b).Price);
  expect(pages.flat().map(({ productId }) => productId)).toEqual(
    expected.map(({ productId }) => productId),
  );
  expect(pages.map((page) => page[0]?.resources)).toEqual([
    '0-9/23',
    '10-19/23',
    '20-22/23',
    undefined,
  ]);
});

test('a filter finds as many products as its count says', async () => {
  type Facets = { facets: { key: string; values: { value: string; quantity: number }[] }[] };
  const path = '/admin/super-app/intelligent-search/autocomplete';
  const { facets } = await ask<Facets>(`${path}/facets?facets=category-1/1`);
  // Flattens the groups to one entry per filter value. `Promise.all` keeps this order, so the
  // counts can be compared by position.
  const choices = facets.flatMap(({ key, values }) => values.map((each) => ({ key, ...each })));
  const found = await Promise.all(
    choices.map(({ key, value }) =>
      ask<{ recordsFiltered: number }>(
        `${path}/product_search?facets=category-1/1/${key}/${value}&page=1&count=10`,
      ),
    ),
  );
  // Without this, an answer with no facets would compare two empty lists and pass.
  expect(choices.length).toBeGreaterThan(20);
  expect(found.map(({ recordsFiltered }) => recordsFiltered)).toEqual(
    choices.map(({ quantity }) => quantity),
  );
});

test.each([
  ['mouse sem fio', 'Mouse'],
  ['NOTEBOOKS para jogar', 'Notebook'],
  ['teclado mecanico', 'Teclado'],
  ['monitor 27"', 'Monitor'],
])('a search for %p finds products named %p', async (query, name) => {
  type Found = { products: { productName: string }[]; recordsFiltered: number };
  const { products, recordsFiltered } = await ask<Found>(
    `/store/api/io/_v/api/intelligent-search/product_search?query=${encodeURIComponent(query)}&page=1&count=10`,
  );
  // Guards the next check in the same way, as an empty result has no wrongly named product.
  expect(recordsFiltered).toBeGreaterThan(2);
  expect(products.filter(({ productName }) => !productName.startsWith(name))).toEqual([]);
});
