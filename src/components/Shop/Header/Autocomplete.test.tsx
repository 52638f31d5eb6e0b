import { fireEvent, renderHook, screen, waitFor } from '@testing-library/react-native';
import { pause } from '../../../../test/pause';
import { Autocomplete } from './Autocomplete';
import { SearchListProvider, useSearchList } from '@/contexts/SearchList/SearchListProvider';

const openSearch = () =>
  renderHook(useSearchList, {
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

/** The texts that a route was asked for, whether or not the app had to sign in first. */
const asked = (route: string) => [
  ...new Set(
    sandbox
      .requests(route)
      .map(({ route }) => new URLSearchParams(route.split('?')[1]).get('query')),
  ),
];

test('suggests once the shopper pauses, and nothing for blanks', async () => {
  for (const text of ['m', 'mo', 'mouse']) await type(text);
  await pause(300);
  expect(asked('search_suggestions')).toEqual([]);
  await waitFor(() =>
    expect(search.current.inputSuggestions).toContainEqual({ term: 'mouse gamer' }),
  );
  expect(asked('search_suggestions')).toEqual(['mouse']);

  await type('   ');
  expect(search.current.inputSuggestions).toEqual([]);
  await fireEvent(field(), 'submitEditing');
  expect(search.current.isSearch).toBe(false);
  await pause(500);
  expect(asked('search_suggestions')).toEqual(['mouse']);
});

test('a submit searches in place of suggesting; the focus leads back to suggestions', async () => {
  await type(' teclado ');
  await pause(200);
  await fireEvent(field(), 'submitEditing');
  await waitFor(() => expect(search.current.foundResults.length).toBeGreaterThan(0));
  await pause(300);
  expect(asked('search_suggestions')).toEqual([]);
  expect(asked('product_search')).toEqual(['teclado']);
  expect(search.current).toMatchObject({
    isSearch: true,
    isLoading: false,
    searchText: ' teclado ',
  });

  await fireEvent(field(), 'focus');
  await waitFor(() => expect(search.current.inputSuggestions).not.toEqual([]));
  expect(search.current.isSearch).toBe(false);
});

test('an answer that comes late replaces nothing newer', async () => {
  sandbox.fault('product_search?query=mouse', { delay: 300 });
  await type('mouse');
  await fireEvent(field(), 'submitEditing');
  await type('teclado');
  await fireEvent(field(), 'submitEditing');
  await waitFor(() => expect(search.current.isLoading).toBe(false));
  const { foundResults, totalProductsSearch } = search.current;
  expect(totalProductsSearch).toBeGreaterThan(0);
  await pause(400);
  expect(search.current).toMatchObject({ foundResults, totalProductsSearch });

  sandbox.fault('search_suggestions', { delay: 200 });
  await fireEvent(field(), 'focus');
  await waitFor(() => expect(sandbox.requests('search_suggestions')).not.toEqual([]));
  await type('');
  await pause(300);
  expect(search.current).toMatchObject({
    inputSuggestions: [],
    foundResults: [],
    isLoading: false,
  });
});
