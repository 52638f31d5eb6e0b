import {
  getCategoryById,
  getProductsCategoryPath,
  getSimilarCategoryByProductId,
} from './categories';

test('reads a category, its products and a product’s similar category', async () => {
  expect(await getCategoryById(12)).toMatchObject({ Name: 'Gamer', FatherCategoryId: 1 });
  const sort = 'OrderByPriceASC';
  const products = await getProductsCategoryPath('C:/1/12/', { page: 2, sort });
  expect(products).toHaveLength(10);
  expect(sandbox.requests(`search?fq=C:/1/12/&page=2&O=${sort}`)).toHaveLength(1);
  const similar = await getSimilarCategoryByProductId(products[0]!.productId);
  expect(similar).toHaveProperty('CategoryId');
});

test.each([
  [getCategoryById, {}],
  [getProductsCategoryPath, []],
  [getSimilarCategoryByProductId, {}],
])('%p returns an empty value when the request fails', async (ask, nothing) => {
  for (const fault of [{ status: 500 }, { status: 200, body: '' }]) {
    sandbox.fault('/catalog', { ...fault, times: 1 });
    expect(await ask('1')).toEqual(nothing);
  }
});
