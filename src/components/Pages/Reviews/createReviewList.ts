import { createStore } from 'zustand';
import {
  type Chosen,
  getFilteredReviewsTotal,
  isLastReviewPage,
  MAX_REVIEW_PAGES_PER_LOAD,
  mergeReviews,
  REVIEW_SORT_OPTIONS,
  selectDisplayedLegacyReviews,
  shouldCollectReviewPages,
} from './reviewPaging';
import { handleRequestError } from '@/components/Shared/messages';
import type { SortOption } from '@/components/Shop/Filters/sorting';
import {
  type FullReview,
  type FullReviewPage,
  getReviewPage,
  REVIEW_PAGE_SIZE,
  type ReviewFilter,
} from '@/services/reviews/reviews';

interface ReviewList {
  selectedRating: Chosen;
  selectedFilterValueId: Chosen;
  /** An empty code counts as "1". */
  sortingValue: SortOption;
  /** Every review loaded so far, including those that the filters hide. */
  reviews: FullReview[];
  lastPage?: FullReviewPage;
  filters: ReviewFilter[];
  nextPage: number;
  isEndReached: boolean;
  isLoading: boolean;
  isRefreshing: boolean;
}

const DEFAULT_ORDER = REVIEW_SORT_OPTIONS[0]!;

/**
 * The state of the reviews screen's list. It doesn't use `createPages`, because one load can
 * collect many pages and keeps them when a later one fails.
 */
export function createReviewList(productId: string) {
  const store = createStore<ReviewList>(() => ({
    selectedRating: null,
    selectedFilterValueId: null,
    sortingValue: DEFAULT_ORDER,
    reviews: [],
    filters: [],
    nextPage: 1,
    isEndReached: false,
    isLoading: true,
    isRefreshing: false,
  }));
  let latestLoad = 0;
  let expectedTotal = 0;

  /** Loads from `nextPage` on. A load changes nothing once a newer one has started. */
  async function fetchEvaluationProduct(): Promise<void> {
    const load = ++latestLoad;
    const {
      selectedRating: rating,
      selectedFilterValueId: answer,
      sortingValue,
    } = store.getState();
    let { reviews, nextPage, filters } = store.getState();
    const order = sortingValue.content || '1';
    const isCollecting = shouldCollectReviewPages(order, rating, answer);
    let isEndReached = false;
    if (nextPage === 1) expectedTotal = 0;
    store.setState({ isLoading: true });

    try {
      for (let fetched = 0; fetched < MAX_REVIEW_PAGES_PER_LOAD && !isEndReached; fetched++) {
        const page = await getReviewPage(
          productId,
          nextPage,
          REVIEW_PAGE_SIZE,
          order,
          rating,
          answer,
        );
        if (load !== latestLoad) return;
        const { Reviews: arrived = [], Filters } = page.Element ?? {};
        expectedTotal = getFilteredReviewsTotal(page, rating, answer) || expectedTotal;
        filters = Filters ?? filters;
        store.setState({ lastPage: page, ...(nextPage === 1 && { filters }) });

        const heldBefore = reviews.length;
        reviews = nextPage === 1 ? arrived : mergeReviews(reviews, arrived);
        const hasGrown = reviews.length > heldBefore;
        if (hasGrown) nextPage += 1;

        if (!isCollecting) {
          isEndReached = isLastReviewPage(reviews.length, arrived.length, expectedTotal);
          break;
        }
        const shown = selectDisplayedLegacyReviews(reviews, rating, answer, filters, order);
        const isEnough = expectedTotal > 0 && shown.length >= expectedTotal;
        isEndReached = isEnough || !hasGrown || arrived.length < REVIEW_PAGE_SIZE;
      }
    } catch {
      if (load !== latestLoad) return;
      handleRequestError('Ocorreu um erro ao carregar avaliações.');
    }
    store.setState({ reviews, nextPage, isEndReached, isLoading: false, isRefreshing: false });
  }

  function startOver(changes: Partial<ReviewList>): Promise<void> {
    store.setState({ ...changes, reviews: [], nextPage: 1 });
    return fetchEvaluationProduct();
  }

  return {
    store,
    loadMoreReviews: fetchEvaluationProduct,
    refresh: () => startOver({ isRefreshing: true }),
    handleSorting: (sortingValue: SortOption) => startOver({ sortingValue }),
    handleApplyFilter: (selectedRating: Chosen, selectedFilterValueId: Chosen, sort: SortOption) =>
      startOver({
        selectedRating,
        selectedFilterValueId,
        sortingValue: sort.content ? sort : DEFAULT_ORDER,
      }),
    /** Drops the running load. */
    stop: () => void ++latestLoad,
  };
}
