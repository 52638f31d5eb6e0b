import { useProduct } from './useProduct';
import { getProductsByIds } from '@/services/catalogue/products';

const ROUTE = 'GET /admin/yourviews';
const ID = '101000';

const load = async (id = ID) => {
  await useProduct.getState().fetchProduct(id);
  return useProduct.getState().productMap[id];
};

beforeEach(() => useProduct.setState({ productMap: {} }));

test.each([
  { status: 500 },
  { status: 200, body: [] },
  { status: 200, body: [null] },
  { status: 200, body: '<html>' },
  { status: 200, body: { message: 'Bad gateway' } },
])('a refresh answered with %j keeps the cached record', async (fault) => {
  const record = await load();
  expect(record?.productName).toContain('Notebook');
  sandbox.fault(ROUTE, fault);
  expect(await load()).toBe(record);
});

test('an unknown product has no record, and a failed load leaves an empty one', async () => {
  expect(await load('7')).toBeUndefined();
  sandbox.fault(ROUTE, { status: 500 });
  expect(await load()).toEqual({});
});

test('a single record is accepted in place of a list', async () => {
  sandbox.fault(ROUTE, { status: 200, body: { productId: ID } });
  expect(await load()).toMatchObject({ productId: ID });
  expect(await getProductsByIds([ID])).toMatchObject([{ productId: ID }]);
});

test('a product id is encoded as one query value', async () => {
  await load('1&fq=skuId:2');
  await getProductsByIds([ID, '1&a=b']);
  expect(sandbox.requests(ROUTE).map(({ route }) => route.split('?')[1])).toEqual([
    'productIds=1%26fq%3DskuId%3A2',
    `productIds=${ID},1%26a%3Db`,
  ]);
});

test('getProductsByIds rejects when the request fails', async () => {
  sandbox.fault(ROUTE, { status: 500 });
  await expect(getProductsByIds([ID])).rejects.toThrow();
});
