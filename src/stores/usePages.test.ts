import { act, renderHook } from '@testing-library/react-native';
import { advanceClock } from '../../test/advanceClock';
import { network } from '../../test/network';
import { type Page, type Pages, usePages } from './usePages';
import { setCurrentCustomer } from '@/services/session/currentCustomer';

let requests: (PromiseWithResolvers<Page<string>> & { page: number })[];
let list: { current: Pages<string> };
let setFilter: (filter: string) => unknown;

function load(page: number) {
  const request = { ...Promise.withResolvers<Page<string>>(), page };
  requests.push(request);
  return request.promise;
}

type Step = () => unknown;
const call = (name: 'loadNext' | 'loadOnScroll' | 'reload' | 'retry') => () =>
  act(async () => void list.current[name]());
const [next, scroll, reload, retry] = [
  call('loadNext'),
  call('loadOnScroll'),
  call('reload'),
  call('retry'),
];
/** Each letter is an item. */
const answer = (request: number, letters: string, more?: Partial<Page<string>>) => () =>
  act(async () => requests[request]!.resolve({ items: [...letters], isLast: false, ...more }));
const fail = (request: number) => () =>
  act(async () => requests[request]!.reject(new Error('500')));
const logIn = (email: string) => () => act(async () => setCurrentCustomer(email));
const reconnect = () => act(async () => network.reconnect());
const seconds = (count: number) => () => advanceClock(count * 1000);
const error = expect.any(Error);

beforeEach(async () => {
  requests = [];
  setCurrentCustomer('ana@example.com');
  const { result, rerender } = await renderHook(
    (filter: string) => usePages(load, [filter], { keyOf: String, forCustomer: true }),
    { initialProps: 'all' },
  );
  list = result;
  setFilter = rerender;
});

test.each<[string, Step[], number[], object]>([
  ['the first page loads at once', [scroll, next], [1], { items: '', isLoading: true }],
  [
    'pages are appended one at a time, without duplicates, up to the last',
    [answer(0, 'ab', { total: 3 }), next, scroll, answer(1, 'bc', { isLast: true }), next],
    [1, 2],
    { items: 'abc', total: 3, isLast: true, isLoadingMore: false },
  ],
  ['an empty list has no error', [answer(0, '')], [1], { isLoading: false, error: undefined }],
  ['a failed first page has an error', [fail(0), scroll], [1], { isLoading: false, error }],
  [
    'a failed page is requested again',
    [answer(0, 'a'), next, fail(1), next],
    [1, 2, 2],
    { items: 'a', isLoadingMore: true, error: undefined },
  ],
  ['scrolling pauses after a failure', [answer(0, 'a'), next, fail(1), scroll], [1, 2], { error }],
  [
    'scrolling resumes after the pause',
    [answer(0, 'a'), next, fail(1), () => advanceClock(1001), scroll, answer(2, 'b')],
    [1, 2, 2],
    { items: 'ab' },
  ],
  [
    'a reload replaces the items and drops an outstanding page',
    [answer(0, 'a', { total: 9 }), next, reload, answer(2, 'x'), answer(1, 'b')],
    [1, 2, 1],
    { items: 'x', total: 0, pages: 1, isReloading: false },
  ],
  [
    'a failed reload keeps the items and can be retried',
    [answer(0, 'a', { isLast: true }), reload, fail(1), retry],
    [1, 1, 1],
    { items: 'a', isLoading: false, isReloading: true },
  ],
  [
    'a failed reload is repeated before the next page',
    [answer(0, 'ab'), reload, fail(1), next, answer(2, 'bc'), answer(3, 'a')],
    [1, 1, 1, 2],
    { items: 'bca', pages: 2, error: undefined },
  ],
  [
    'a failed page is requested again when the connection returns, and nothing else',
    [answer(0, 'a'), reconnect, next, fail(1), reconnect, answer(2, 'b')],
    [1, 2, 2],
    { items: 'ab', error: undefined },
  ],
  [
    'so is a first page that has no response yet, but only at once',
    [reconnect, seconds(3), answer(1, 'a')],
    [1, 1],
    { items: 'a', isLoading: false },
  ],
  [
    'a page that fails again on the new connection is requested once more',
    [fail(0), reconnect, fail(1), seconds(3), fail(2), seconds(9)],
    [1, 1, 1],
    { error },
  ],
  [
    'other inputs start over',
    [answer(0, 'a'), next, () => setFilter('open'), answer(1, 'b')],
    [1, 2, 1],
    { items: '', isLoading: true },
  ],
  [
    'a logout clears the list and requests nothing',
    [answer(0, 'a'), logIn(''), reload],
    [1],
    { items: '', isLoading: false },
  ],
  [
    'a response for the former customer is dropped',
    [logIn('bia@example.com'), answer(1, 'b'), answer(0, 'a'), seconds(1)],
    [1, 1],
    { items: 'b' },
  ],
])('%s', async (_, steps, pages, expected) => {
  for (const step of steps) await step();
  expect(requests.map(({ page }) => page)).toEqual(pages);
  expect({ ...list.current, items: list.current.items.join('') }).toMatchObject(expected);
});
