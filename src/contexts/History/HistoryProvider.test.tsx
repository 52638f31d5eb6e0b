import { act, renderHook, waitFor } from '@testing-library/react-native';
import { HistoryProvider, useHistory } from './HistoryProvider';
import { keyValueStore } from '@/platform/keyValueStore';

const KEY = '@norvZuvido:history';

const open = async () =>
  (await renderHook(() => useHistory(), { wrapper: HistoryProvider })).result;
type History = Awaited<ReturnType<typeof open>>;

const see = (history: History, ...names: string[]) =>
  act(() =>
    Promise.all(
      names.map((name) => history.current.saveInList({ productId: `id ${name}`, data: name })),
    ),
  );
const names = (history: History) => history.current.historyList.map(({ data }) => data);

beforeEach(async () => {
  await keyValueStore.remove(KEY);
  await act(() => useHistory.setState({ historyList: [] }));
});

test('products viewed within one second are all kept and survive a restart', async () => {
  const history = await open();
  await see(history, 'Mouse Gamer', 'Mouse', 'Teclado', 'Mouse Gamer');
  expect(names(history)).toEqual(['Mouse Gamer', 'Teclado', 'Mouse']);

  await act(() => useHistory.setState({ historyList: [] }));
  const again = await open();
  await waitFor(() => expect(names(again)).toEqual(['Mouse Gamer', 'Teclado', 'Mouse']));
});

test('removing an entry keeps another whose name contains its name', async () => {
  const history = await open();
  await see(history, 'Mouse Gamer', 'Mouse');
  await act(() => history.current.removeFromList(history.current.historyList[0]!));
  expect(names(history)).toEqual(['Mouse Gamer']);
});

test('an eleventh product replaces the oldest', async () => {
  const history = await open();
  await see(history, ...'abcdefghijk');
  expect(names(history).join('')).toBe('kjihgfedcb');
  expect(Object.keys(JSON.parse((await keyValueStore.get(KEY))!))).toHaveLength(10);
});

test('invalid stored JSON counts as an empty history and is replaced by the next save', async () => {
  await keyValueStore.set(KEY, '{"17');
  const history = await open();
  await see(history, 'Mouse');
  const [entry] = history.current.historyList;
  expect(JSON.parse((await keyValueStore.get(KEY))!)).toEqual({
    [entry!.id]: { data: entry, productId: 'id Mouse' },
  });
});

test('a damaged stored entry costs that entry only', async () => {
  const entry = (productId: unknown, data: unknown) => ({ data: { productId, data, id: {} } });
  const damaged = {
    2: { productId: '2' },
    3: null,
    4: 'x',
    5: entry({}, 'Cabo'),
    x: entry('6', ''),
  };
  const stored = { 1: entry(7, 'Mouse'), ...damaged, 8: entry('8', 'Teclado') };
  await keyValueStore.set(KEY, JSON.stringify(stored));
  const history = await open();
  await waitFor(() => expect(names(history)).toEqual(['Teclado', 'Mouse']));
  expect(history.current.historyList[1]).toEqual({ productId: '7', data: 'Mouse', id: 1 });
});
