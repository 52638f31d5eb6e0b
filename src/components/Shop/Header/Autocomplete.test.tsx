import { fireEvent, renderHook, screen, waitFor } from '@testing-library/react-native';
import { advanceClock } from '../../../../test/advanceClock';
import { settled } from '../../../../test/settled';
import { Autocomplete } from './Autocomplete';
import { SearchListProvider, useSearchList } from '@/contexts/SearchList/SearchListProvider';

const openSearch = () =>
  renderHook(() => useSearchList(), {
    wrapper: ({ children }) => (
      <SearchListProvider>
        <Autocomplete isHeader />
        {children}
      </SearchListProvider>
    ),
  });
let search: Awaited<ReturnType<typeof openSearch>>['result'];

beforeEach(async () => {
  search = (await openSearch()).result;
});

const field = () => screen.getByLabelText('Pesquisar');
const type = (text: string) => fireEvent.changeText(field(), text);

/** The distinct queries sent to a route. A request repeated after app sign-in counts once. */
const asked = (route: string) => [
  ...new Set(
    sandbox
      .requests(route)
      .map(({ route }) => new URLSearchParams(route.split('?')[1]).get('query')),
  ),
];

test('suggestions are requested after a pause in typing, and not for blank text', async () => {
  for (const text of ['m', 'mo', 'mouse']) await type(text);
  expect(search.current.isLoading).toBe(false);
  await advanceClock(400);
  await waitFor(() =>
    expect(search.current.inputSuggestions).toContainEqual({ term: 'mouse gamer' }),
  );
  expect(asked('search_suggestions')).toEqual(['mouse']);

  await type('   ');
  expect(search.current.inputSuggestions).toEqual([]);
  await fireEvent(field(), 'submitEditing');
  expect(search.current.isSearch).toBe(false);
  await advanceClock(400);
  await settled();
  expect(asked('search_suggestions')).toEqual(['mouse']);
});

test('a submit cancels the suggestions and searches; focusing the field returns to suggestions', async () => {
  await type(' teclado ');
  await fireEvent(field(), 'submitEditing');
  await waitFor(() => expect(search.current.foundResults.length).toBeGreaterThan(0));
  await advanceClock(400);
  await settled();
  expect(asked('search_suggestions')).toEqual([]);
  expect(asked('product_search')).toEqual(['teclado']);
  expect(search.current).toMatchObject({
    isSearch: true,
    isLoading: false,
    searchText: ' teclado ',
  });

  await fireEvent(field(), 'focus');
  await advanceClock(400);
  await waitFor(() => expect(search.current.inputSuggestions).not.toEqual([]));
  expect(search.current.isSearch).toBe(false);
});

test('a late response does not replace newer state', async () => {
  const firstSearch = sandbox.hold('product_search?query=mouse');
  await type('mouse');
  await fireEvent(field(), 'submitEditing');
  await type('teclado');
  await fireEvent(field(), 'submitEditing');
  await waitFor(() => expect(search.current.isLoading).toBe(false));
  const { foundResults, totalProductsSearch } = search.current;
  expect(totalProductsSearch).toBeGreaterThan(0);
  firstSearch.release();
  await settled();
  expect(search.current).toMatchObject({ foundResults, totalProductsSearch });

  const suggestions = sandbox.hold('search_suggestions');
  await fireEvent(field(), 'focus');
  await advanceClock(400);
  await suggestions.arrived;
  await type('');
  suggestions.release();
  await settled();
  expect(search.current).toMatchObject({
    inputSuggestions: [],
    foundResults: [],
    isLoading: false,
  });
});
