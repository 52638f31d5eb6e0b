import { renderHook, waitFor } from '@testing-library/react-native';
import { useWishedProducts } from './useWishedProducts';

test('after a removal the others stay, even if the catalogue lacks one of them', async () => {
  const { result, rerender } = await renderHook(
    (ids: string[]) => useWishedProducts(ids.map((id) => ({ id, data: id }))),
    { initialProps: ['101000', '999999', '701000'] },
  );
  await waitFor(() => expect(result.current.products).toHaveLength(2));
  await rerender(['999999', '701000']);
  expect(result.current.products).toMatchObject([{ productId: '701000' }]);
});
