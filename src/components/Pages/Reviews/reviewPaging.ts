import type { SortOption } from '@/components/Shop/Filters/sorting';
import { fullReviewToReviewCardData } from '@/components/Shop/Reviews/reviewCardData';
import {
  filterReviewsByRecommend,
  sortReviewsByOrder,
} from '@/components/Shop/Reviews/reviewOrder';
import {
  type FullReview,
  type FullReviewPage,
  REVIEW_PAGE_SIZE,
  type ReviewFilter,
} from '@/services/reviews/reviews';

/** The first one is the default order. */
export const REVIEW_SORT_OPTIONS: SortOption[] = [
  { Value: 'Mais recentes', content: '1' },
  { Value: 'Mais antigos', content: '2' },
  { Value: 'Melhor avaliação', content: '3' },
  { Value: 'Pior avaliação', content: '4' },
];

export const MAX_REVIEW_PAGES_PER_LOAD = 40;

/** A star value or an answer's id; null when none is chosen. */
export type Chosen = number | null;

/** Appends the page's reviews, except those whose id is already listed. */
export function mergeReviews(held: FullReview[], page: FullReview[]): FullReview[] {
  const seen = new Set(held.map(({ ReviewId }) => ReviewId));
  const isNew = ({ ReviewId: id }: FullReview) =>
    id === undefined || (!seen.has(id) && seen.add(id));
  return [...held, ...page.filter(isNew)];
}

function getTotalReviewsCount({ Element, Total, Pagination }: FullReviewPage): number {
  const rows = Element?.RatingHistogram?.RatingList ?? [];
  const sum = rows.reduce((count, row) => count + (Number(row.Total) || 0), 0);
  return [sum, Element?.TotalRatings, Total, Pagination?.TotalItems].map(Number).find(Boolean) ?? 0;
}

const readCount = (value: unknown) => (isFinite(Number(value)) ? Number(value) : undefined);

const findFilterValueCount = ({ Element }: FullReviewPage, answer: number) =>
  Element?.Filters?.flatMap(({ FilterValues = [] }) => FilterValues)
    .filter(({ FilterValueId }) => Number(FilterValueId) === answer)
    .map(({ Count }) => readCount(Count))
    .find((count) => count !== undefined);

/** The most reviews that can match: the smallest of the chosen counts. */
export function getFilteredReviewsTotal(page: FullReviewPage, rating: Chosen, answer: Chosen) {
  const row = page.Element?.RatingHistogram?.RatingList?.find(
    ({ Rate }) => Number(Rate) === rating,
  );
  const counts = [
    readCount(row?.Total),
    answer ? findFilterValueCount(page, answer) : undefined,
  ].filter((count) => count !== undefined);
  return counts.length ? Math.min(...counts) : getTotalReviewsCount(page);
}

export const isLastReviewPage = (held: number, pageLength: number, expectedTotal: number) =>
  pageLength < REVIEW_PAGE_SIZE || held >= expectedTotal;

/** The service may ignore order and filters, so only the plain default order loads page by page. */
export const shouldCollectReviewPages = (order: string, rating: Chosen, answer: Chosen) =>
  ['2', '3', '4'].includes(order) || Boolean(rating || answer);

/** Filters and orders the review service's reviews on the device. The stars must match exactly. */
export function selectDisplayedLegacyReviews(
  reviews: FullReview[],
  rating: Chosen,
  answer: Chosen,
  filters: ReviewFilter[],
  order: string,
): FullReview[] {
  const kept = reviews
    .map((review) => ({
      ...fullReviewToReviewCardData(review),
      customFields: review.CustomFields?.map(({ Name, Values }) => ({
        name: Name,
        values: Values,
      })),
      review,
    }))
    .filter((each) => !rating || each.rating === rating);
  const matching = filterReviewsByRecommend(kept, answer, filters);
  return sortReviewsByOrder(matching, order).map(({ review }) => review);
}
