import { act, renderHook, waitFor } from '@testing-library/react-native';
import { useWishList, WishListProvider } from './WishListProvider';
import { checkIfIsInList } from './wishStorage';
import { commerceEvents } from '@/analytics/vendors/commerceEvents';
import { keyValueStore } from '@/platform/keyValueStore';

const KEY = '@norvZuvido:wishlist';
const entry = (id: string) => ({ id, data: `Produto ${id}`, categoriesIds: [`/1/${id}/`] });

const open = () => renderHook(() => useWishList(), { wrapper: WishListProvider });
const storedIds = async () =>
  JSON.parse((await keyValueStore.get(KEY))!).map(({ data }: { data: { id: string } }) => data.id);

beforeEach(() => keyValueStore.remove(KEY));

test('overlapping changes are all kept, in memory and in storage', async () => {
  const { result } = await open();
  await act(() => Promise.all(['1', '2', '3'].map((id) => result.current.addInList(entry(id)))));
  await act(() =>
    Promise.all([
      result.current.removeFromList('2'),
      result.current.addInList(entry('4')),
      result.current.addInList(entry('1')),
    ]),
  );
  expect(result.current.wishList.map(({ id }) => id)).toEqual(['1', '4', '3']);
  expect(await storedIds()).toEqual(['1', '4', '3']);
});

test('the stored list is loaded, and removal ignores a leading zero in the id', async () => {
  await keyValueStore.set(KEY, JSON.stringify([{ data: entry('07') }, { data: entry('8') }]));
  const { result } = await open();
  await waitFor(() => expect(result.current.wishList).toEqual([entry('07'), entry('8')]));
  expect([await checkIfIsInList('7'), await checkIfIsInList('07')]).toEqual([false, true]);
  await act(() => result.current.removeFromList('7'));
  expect(await storedIds()).toEqual(['8']);
});

test('a failed write adds nothing and logs no event', async () => {
  const { result } = await open();
  const log = jest.spyOn(commerceEvents, 'log');
  const set = jest.spyOn(keyValueStore, 'set').mockRejectedValue(new Error('Sem espaço'));
  await expect(result.current.addInList(entry('1'))).rejects.toThrow('Sem espaço');
  expect(result.current.wishList).toEqual([]);
  expect(log).not.toHaveBeenCalled();
  set.mockRestore();
  await act(() => result.current.addInList(entry('1')));
  expect(log).toHaveBeenCalledWith('add_to_wishlist', expect.anything());
});

test('a product without categories is kept, and a damaged entry costs that entry only', async () => {
  const damaged = [null, 'x', {}, { data: 5 }, { data: { id: {}, data: 'Cabo' } }];
  const stored = [
    { data: { ...entry('1'), categoriesIds: null } },
    ...damaged,
    { data: entry('2') },
  ];
  await keyValueStore.set(KEY, JSON.stringify(stored));
  const { result } = await open();
  await waitFor(() => expect(result.current.wishList).toHaveLength(2));
  await act(() => result.current.addInList({ id: '3', data: 'Produto 3' }));
  const categories = result.current.wishList.map(({ categoriesIds }) => categoriesIds);
  expect(categories).toEqual([[], [], ['/1/2/']]);
});

test('a list that is no longer JSON counts as empty, and the next favourite replaces it', async () => {
  await keyValueStore.set(KEY, '[{"data"');
  const { result } = await open();
  await act(() => result.current.addInList(entry('1')));
  expect(await storedIds()).toEqual(['1']);
});
