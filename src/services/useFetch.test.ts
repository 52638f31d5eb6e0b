import { renderHook, waitFor } from '@testing-library/react-native';
import { useFetch } from './useFetch';

const product = [{ productId: '1051' }];
const asked = () => sandbox.requests('GET /proxy/products');

test('who asks for the same address shares one answer', async () => {
  sandbox.fault('/proxy/products', { status: 200, body: product });
  const { result } = await renderHook(() => [useFetch('/products'), useFetch('/products')]);
  expect(result.current[0]).toMatchObject({ data: undefined, isLoading: true });
  await waitFor(() => expect(result.current.map(({ data }) => data)).toEqual([product, product]));
  expect(asked()).toHaveLength(1);
});

test.each([
  ['/products?page=3', false],
  ['', true],
  [undefined, true],
])('%p, enabled %p: nothing is asked', async (url, enabled) => {
  const { result } = await renderHook(() => useFetch(url, enabled));
  expect(result.current).toMatchObject({ data: undefined, isLoading: false });
  expect(asked()).toHaveLength(0);
});
