/*
 * Drives a search store against the sandbox server and compares the state it ends in with the
 * product searches the server received. Faults and held responses stand in for failed and late
 * answers. The helpers read `search` when called, so they follow the new store that each test
 * gets.
 */
import { createSearchStore, type SearchStore } from './searchStore';
import { calls, clearCalls } from '@/analytics/vendors/calls';

let search: ReturnType<typeof createSearchStore>;
/**
 * Call it again after an action: the store replaces its state object, so an earlier result keeps
 * the old values.
 */
const now = () => search.getState();
const ids = () => now().foundResults.map(({ productId }) => productId);
const first = (more: Partial<Parameters<SearchStore['searchAutocompleteData']>[0]>) =>
  now().searchAutocompleteData({ page: 1, isMore: false, ...more });

const more = () => now().handleFetchMore();

/** The distinct search requests in order. One repeated after app sign-in counts once. */
const asked = () => [
  ...new Set(
    sandbox.requests('product_search').map(({ route }) => route.split('product_search')[1]),
  ),
];

beforeEach(() => {
  clearCalls();
  search = createSearchStore();
});

test('facets enter the path in selection order, and a sort stays until it is changed', async () => {
  now().setSearchText(' mouse ');
  await first({ facets: { cor: ['preto', 'azul/claro'], conectividade: ['2 4'] } });
  // A new facet selection replaces the former one whole, so `conectividade` goes too, and the
  // empty `cor` list adds nothing to the path.
  await first({ sortingValue: 'price:asc', facets: { cor: [] } });
  await more();
  // An empty string is not undefined, so it passes `??` and clears the sort that the two requests
  // before it kept.
  await first({ sortingValue: '', query: 'água & sal' });
  expect(asked()).toEqual([
    '/cor/preto/cor/azul%2Fclaro/conectividade/2%204/?query=mouse&page=1&count=10',
    '?query=mouse&page=1&count=10&sort=price:asc',
    '?query=mouse&page=2&count=10&sort=price:asc',
    '?query=%C3%A1gua%20%26%20sal&page=1&count=10',
  ]);
});

test('a failed page is requested again, and every product is listed once', async () => {
  now().setSearchText('mouse');
  await first({});
  const { totalProductsSearch } = now();
  sandbox.fault('page=2', { status: 500, times: 1 });
  await more();
  expect(now()).toMatchObject({ hasFailed: true, noMoreData: false, totalProductsSearch });
  expect(ids()).toHaveLength(10);

  // The first pass repeats page 2. The loop ends when an empty page arrives, because reaching the
  // total does not set `noMoreData`.
  while (!now().noMoreData) await more();
  expect(ids()).toHaveLength(totalProductsSearch);
  expect(new Set(ids()).size).toBe(totalProductsSearch);
  const pages = asked().length;
  await more();
  expect(asked()).toHaveLength(pages);
});

test('after a failure the results still match the current text, sort and facets', async () => {
  // `searchFor` does not wait, so its request is still outstanding when `first` starts a newer
  // one, and its response is dropped.
  now().searchFor({ term: 'mouse' });
  await first({ sortingValue: 'price:asc', facets: { cor: ['preto'] } });
  const shown = ids();
  const { sorting, facets } = now();

  // A failed change of sort keeps the previous results, so that paging continues from them.
  sandbox.fault('yourviews', { status: 500, times: 1 });
  // This call also selects no facets, so the failure has to bring back both the `price:asc` sort
  // and the `preto` facet.
  await first({ sortingValue: 'price:desc' });
  expect(now()).toMatchObject({ sorting, facets, hasFailed: true, isLoading: false });
  expect(ids()).toEqual(shown);

  // A failed search for another text keeps nothing of the former search.
  sandbox.fault('product_search', { status: 500, times: 1 });
  now().searchFor({ term: 'teclado' });
  await sandbox.settled();
  expect(now()).toMatchObject({ foundResults: [], sorting: '', facets: {}, hasFailed: true });
});

test('a later page that arrives after the sort changed is dropped', async () => {
  now().setSearchText('mouse');
  await first({});
  const secondPage = sandbox.hold('page=2');
  // Not awaited, because the held response would keep it from ever finishing before `release`.
  const late = more();
  await first({ sortingValue: 'price:asc' });
  const shown = ids();
  secondPage.release();
  await late;
  expect(ids()).toEqual(shown);
  expect(now()).toMatchObject({ sorting: 'price:asc', isLoadingMore: false });
});

test('blank text sends no request, and unknown words give no results', async () => {
  now().setSearchText('   ');
  await first({});
  expect(now()).toMatchObject({ noMoreData: true, isLoading: false, totalProductsSearch: 0 });
  // The blank text returns before a results object exists, so no search event is tracked either.
  expect([asked(), calls()]).toEqual([[], []]);

  await first({ query: 'mouse' });
  // Coming after a search with results, this shows that an empty first page sets the total to 0
  // instead of keeping the former one.
  await first({ query: 'xyzw' });
  expect(now()).toMatchObject({ foundResults: [], noMoreData: true, totalProductsSearch: 0 });
});

test('suggestions are trimmed and distinct, and a failed request clears them', async () => {
  // Null, missing and blank terms drop out, `mouse` repeats `Mouse` in another case, and the
  // number 24 becomes text.
  const searches = [null, { term: ' Mouse ' }, {}, { term: 'mouse' }, { term: '  ' }, { term: 24 }];
  sandbox.fault('search_suggestions', { status: 200, body: { searches }, times: 1 });
  await now().fetchAutocompleteSuggestions({ page: 1, isMore: false });
  expect(now().inputSuggestions).toEqual([{ term: 'Mouse' }, { term: '24' }]);

  sandbox.fault('search_suggestions', { status: 500 });
  await now().fetchAutocompleteSuggestions({ page: 1, isMore: false });
  expect(now()).toMatchObject({ inputSuggestions: [], isLoading: false });
});
