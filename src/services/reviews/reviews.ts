import { apiClient } from '../http/apiClient';
import { id, list, number, read, record, text, type ValueOf } from '../http/read';
import { environmentConstants } from '@/config/environmentConstants';
import { pathSegment } from '@/utils/pathSegment';

const { ADMIN_API } = environmentConstants;

export const REVIEW_PAGE_SIZE = 5;

/** Ids are compared without conversion. */
export type ReviewId = number | string;

const fullReview = record({
  ReviewId: id,
  User: record({ Name: text }),
  /** ISO 8601. */
  Date: text,
  /** The stars are in the first of these three fields that is present. */
  Rating: number,
  rating: number,
  Score: number,
  ReviewTitle: text,
  Review: text,
  /** See `reviewPhotoUrl`. */
  CustomerPhotos: list(text),
  /** The author's answers to the service's questions. */
  CustomFields: list(record({ Name: text, Values: list(text) })),
  Likes: number,
});
export type FullReview = ValueOf<typeof fullReview>;

/** One of the service's questions, with how many reviews gave each answer. */
const reviewFilter = record({
  Name: text,
  FilterValues: list(record({ FilterValueId: number, Name: text, Count: number })),
});
export type ReviewFilter = ValueOf<typeof reviewFilter>;

const histogramRow = record(
  { Rate: number, Total: number, TotalReviews: number, PercentRating: number },
  'Rate',
);

/** A page of a product's reviews. */
export const fullReviewPage = record({
  Element: record({
    Reviews: list(fullReview),
    Rating: number,
    TotalRatings: number,
    RatingHistogram: record({ RatingList: list(histogramRow) }),
    Filters: list(reviewFilter),
  }),
  Total: number,
  Pagination: record({ TotalItems: number }),
});
export type FullReviewPage = ValueOf<typeof fullReviewPage>;

export function buildReviewListUrl(
  productId: string,
  page: number,
  count: number,
  order: string,
  rating?: number | null,
  filterValueId?: number | null,
): string {
  const query = [`page=${page}`, `count=${count}`, `orderBy=${order}`];
  if (rating) query.push(`rating=${pathSegment(rating)}`);
  if (filterValueId) query.push(`filterValueId=${pathSegment(filterValueId)}`);
  return `${ADMIN_API}/review/${pathSegment(productId)}/fullreview?${query.join('&')}`;
}

/** The service may ignore the order, the rating and the answer: apply them again to the result. */
export async function getReviewPage(
  ...query: Parameters<typeof buildReviewListUrl>
): Promise<FullReviewPage> {
  return read(fullReviewPage, (await apiClient.get(buildReviewListUrl(...query))).data);
}

/** Requests a page with one review, to read the product's rating summary. */
export const getRatingSummary = (productId: string) => getReviewPage(productId, 1, 1, '1');

// Settings for real back ends must be https addresses; only the sandbox serves plain HTTP.
const PHOTO_SCHEME = ADMIN_API.startsWith('http:') ? 'http:' : 'https:';

/** The service stores a photo as a protocol-relative link without its file extension. */
export const reviewPhotoUrl = (link: string) => `${PHOTO_SCHEME}${link}.jpg`;
