import { useProduct } from './useProduct';
import { getProductsByIds } from '@/services/products';

const ROUTE = 'GET /admin/yourviews';
const ID = '101000';

const load = async (id = ID) => {
  await useProduct.getState().fetchProduct(id);
  return useProduct.getState().productMap[id];
};

beforeEach(() => useProduct.setState({ productMap: {} }));

test('a refresh that fails leaves the record that is on the screen', async () => {
  const { productName } = (await load())!;
  expect(productName).toContain('Notebook');
  sandbox.fault(ROUTE, { status: 500 });
  expect(await load()).toMatchObject({ productName });
  expect(await load('102000')).toEqual({});
});

test('an unknown product has no record; an answer without a list is one', async () => {
  expect(await load('7')).toBeUndefined();
  sandbox.fault(ROUTE, { status: 200, body: { productId: ID } });
  expect(await load()).toEqual({ productId: ID });
  expect(await getProductsByIds([ID])).toEqual([{ productId: ID }]);
});

test('an id from a link stays one value of the address', async () => {
  await load('1&fq=skuId:2');
  await getProductsByIds([ID, '1&a=b']);
  expect(sandbox.requests(ROUTE).map(({ route }) => route.split('?')[1])).toEqual([
    'productIds=1%26fq%3DskuId%3A2',
    `productIds=${ID},1%26a%3Db`,
  ]);
});

test('a failed list of products is the caller’s to tell', async () => {
  sandbox.fault(ROUTE, { status: 500 });
  await expect(getProductsByIds([ID])).rejects.toThrow();
});
