import { renderHook, waitFor } from '@testing-library/react-native';
import { productList, productsAddress } from '../catalogue/products';
import { raw } from './read';
import { useFetch } from './useFetch';

const product = [{ productId: '1051' }];
const asked = () => sandbox.requests('GET /proxy/products');

test('callers of the same URL share one request', async () => {
  sandbox.fault('/proxy/products', { status: 200, body: product });
  const { result } = await renderHook(() => [
    useFetch('/products', raw),
    useFetch('/products', raw),
  ]);
  expect(result.current[0]).toMatchObject({ data: undefined, isLoading: true });
  await waitFor(() => expect(result.current.map(({ data }) => data)).toEqual([product, product]));
  expect(asked()).toHaveLength(1);
});

test.each([
  [{ productId: '1', link: null }, { data: [{ productId: '1', productName: '', items: [] }] }],
  [{ message: 'Bad gateway' }, { data: undefined, error: expect.any(Error) }],
])('a product response of %j is read before it is cached', async (body, expected) => {
  sandbox.fault('/yourviews', { status: 200, body });
  const { result } = await renderHook(() =>
    useFetch(productsAddress(Object.keys(body)), productList),
  );
  await waitFor(() => expect(result.current).toEqual(expect.objectContaining(expected)));
});

test.each([
  ['/products?page=3', false],
  ['', true],
  [undefined, true],
])('URL %p, enabled %p: nothing is requested', async (url, enabled) => {
  const { result } = await renderHook(() => useFetch(url, raw, enabled));
  expect(result.current).toMatchObject({ data: undefined, isLoading: false });
  expect(asked()).toHaveLength(0);
});
