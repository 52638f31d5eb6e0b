import { act, renderHook } from '@testing-library/react-native';
import { KitLookProvider, useKitLookContext } from './KitLookProvider';

test('only the removal of the main product empties the kit cart', async () => {
  const { result } = await renderHook(useKitLookContext, { wrapper: KitLookProvider });
  const kit = () => result.current as Exclude<typeof result.current, []>;
  await act(async () => {
    kit().addFatherProduct({ productId: '1' });
    kit().addProductKitLook([{ id: 'a' }, { id: 'b' }]);
    kit().removeProductKitLook({ id: 'a' });
    kit().removeFatherProduct({ productId: '2' });
  });
  expect(kit().kitLookCart).toEqual([{ id: 'b' }]);
  await act(async () => kit().removeFatherProduct({ productId: '1' }));
  expect(kit().kitLookCart).toEqual([]);
});
