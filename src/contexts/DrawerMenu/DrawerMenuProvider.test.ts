import { renderHook, waitFor } from '@testing-library/react-native';
import { DrawerMenuProvider, useDrawerMenu } from './DrawerMenuProvider';

test('the category tree is loaded, and every sub-category has its parent’s id', async () => {
  const { result } = await renderHook(() => useDrawerMenu(), { wrapper: DrawerMenuProvider });
  await waitFor(() => expect(result.current.categoriesMenu).not.toEqual([]));
  const parents = result.current.categoriesMenu.filter(({ children }) => children?.length);
  expect(parents).not.toEqual([]);
  for (const { id, children } of parents) {
    for (const child of children!) expect(child.parentId).toBe(id);
  }
});
