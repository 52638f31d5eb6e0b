import { createReviewList } from './createReviewList';
import { REVIEW_SORT_OPTIONS } from './reviewPaging';

const ID = '101000';
const OLDEST = REVIEW_SORT_OPTIONS[1]!;

/** Gives the product this many reviews; `idOf` can repeat ids. */
function listOf(count: number, idOf = (at: number) => at + 1) {
  const all = sandbox.state.reviews.of(sandbox.state.catalogue.byIds([ID])[0]!);
  const reviews = Array.from({ length: count }, (_, at) => ({ ...all[0]!, ReviewId: idOf(at) }));
  all.splice(0, all.length, ...reviews);
  sandbox.state.reviews.ignoresQuery.add(ID);
  const list = createReviewList(ID);
  const progress = () => {
    const { reviews: held, nextPage, isEndReached } = list.store.getState();
    return [held.length, nextPage, isEndReached];
  };
  return { ...list, progress };
}

test('the default order loads one page at a time until the total is held', async () => {
  const list = listOf(10);
  await list.loadMoreReviews();
  expect(list.progress()).toEqual([5, 2, false]);
  await list.loadMoreReviews();
  expect(list.progress()).toEqual([10, 3, true]);
});

test('a collecting load stops after 40 pages and the next one goes on from there', async () => {
  const list = listOf(207);
  await list.handleSorting(OLDEST);
  expect(list.progress()).toEqual([200, 41, false]);
  await list.loadMoreReviews();
  expect(list.progress()).toEqual([207, 43, true]);
});

test('a page of reviews that are already held ends a collecting load', async () => {
  const list = listOf(30, (at) => (at % 5) + 1);
  await list.handleSorting(OLDEST);
  expect(list.progress()).toEqual([5, 2, true]);
  expect(sandbox.requests('fullreview')).toHaveLength(2);
});
