import type { ReviewFilter } from '@/services/reviews/reviews';

/** The fields by which the reviews of both services are ordered and filtered. */
interface Comparable {
  rating?: number | null;
  date?: string | null;
  recommends?: string | null;
  /** Only reviews of the review service have them. */
  customFields?: { name?: string; values?: string[] }[];
}

type Comparator = (a: Comparable, b: Comparable) => number;

/** 0 for a missing or unreadable date. */
const timeOf = ({ date }: Comparable) => Date.parse(date ?? '') || 0;
const timeOrLast = (review: Comparable) => timeOf(review) || Number.MAX_SAFE_INTEGER;
const scoreOf = ({ rating }: Comparable) => Number(rating) || 0;

const compareReviewsByRecency: Comparator = (a, b) => timeOf(b) - timeOf(a);
const compareReviewsByOldest: Comparator = (a, b) => timeOrLast(a) - timeOrLast(b);
const compareReviewsByScoreThenRecency: Comparator = (a, b) =>
  scoreOf(b) - scoreOf(a) || compareReviewsByRecency(a, b);
const compareReviewsByLowestScoreThenRecency: Comparator = (a, b) =>
  scoreOf(a) - scoreOf(b) || compareReviewsByRecency(a, b);

const COMPARATORS: Record<string, Comparator> = {
  2: compareReviewsByOldest,
  3: compareReviewsByScoreThenRecency,
  4: compareReviewsByLowestScoreThenRecency,
};

/** A sorted copy. Any code but "2", "3" and "4" sorts the newest first. */
export const sortReviewsByOrder = <Review extends Comparable>(reviews: Review[], order = '1') =>
  [...reviews].sort(COMPARATORS[order] ?? compareReviewsByRecency);

/** The best-rated reviews, listed newest first. */
export function selectPdpReviews<Review extends Comparable>(reviews: Review[], limit = 3) {
  if (reviews.length <= limit) return sortReviewsByOrder(reviews);
  return sortReviewsByOrder([...reviews].sort(compareReviewsByScoreThenRecency).slice(0, limit));
}

export const filterReviewsByRating = <Review extends Comparable>(
  reviews: Review[],
  rating?: number | null,
) => (rating ? reviews.filter((review) => Math.round(scoreOf(review)) === rating) : reviews);

/** Whether a filter or a custom field is the question about recommending the product. */
export const isRecommendation = ({ Name = '' }: { Name?: string }) => /recomend/i.test(Name);

const normalizeFilterText = (text = '') => text.trim().toLowerCase();
const isSameText = (a?: string, b?: string) => normalizeFilterText(a) === normalizeFilterText(b);

/** The reviews that gave the answer with this id. An unknown id filters nothing. */
export function filterReviewsByRecommend<Review extends Comparable>(
  reviews: Review[],
  filterValueId?: number | null,
  filters: ReviewFilter[] = [],
): Review[] {
  const chosen = filters
    .flatMap((filter) => (filter.FilterValues ?? []).map((answer) => ({ filter, answer })))
    .find(({ answer }) => answer.FilterValueId === filterValueId);
  if (!filterValueId || !chosen) return reviews;
  const { filter, answer } = chosen;
  return reviews.filter(
    ({ recommends, customFields = [] }) =>
      (isRecommendation(filter) && recommends === answer.Name) ||
      customFields.some(
        ({ name, values = [] }) =>
          isSameText(name, filter.Name) && values.some((value) => isSameText(value, answer.Name)),
      ),
  );
}
