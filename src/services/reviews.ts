import { cleanRecord, recordsWith } from './cleanResponse';
import { apiClient } from './http/apiClient';
import { environmentConstants } from '@/config/environmentConstants';
import { pathSegment } from '@/utils/pathSegment';
import type { RatingHistogramRow } from '@/utils/ratings';

const { ADMIN_API } = environmentConstants;

export const REVIEW_PAGE_SIZE = 5;

/** Ids are compared without conversion. */
export type ReviewId = number | string;

export interface FullReview {
  ReviewId?: ReviewId;
  User?: { Name?: string };
  /** ISO 8601. */
  Date?: string;
  /** The stars are in the first of these three fields that is present. */
  Rating?: number | string;
  rating?: number | string;
  Score?: number | string;
  ReviewTitle?: string;
  Review?: string;
  /** See `reviewPhotoUrl`. */
  CustomerPhotos?: string[];
  /** The author's answers to the service's questions. */
  CustomFields?: { Name?: string; Values?: string[] }[];
  Likes?: number;
}

/** One of the service's questions, with how many reviews gave each answer. */
export interface ReviewFilter {
  Name?: string;
  FilterValues?: { FilterValueId?: number; Name?: string; Count?: number | string }[];
}

/** A page of a product's reviews. */
export interface FullReviewPage {
  Element?: {
    Reviews?: FullReview[];
    Rating?: number | string;
    TotalRatings?: number | string;
    RatingHistogram?: { RatingList?: RatingHistogramRow[] };
    Filters?: ReviewFilter[];
  };
  Total?: number | string;
  Pagination?: { TotalItems?: number | string };
}

export const REVIEWS_ADDRESS = `${ADMIN_API}/review/`;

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
  return `${REVIEWS_ADDRESS}${pathSegment(productId)}/fullreview?${query.join('&')}`;
}

export function cleanReviewPage(body: unknown): FullReviewPage {
  const page = cleanRecord<FullReviewPage>(body);
  if (!page.Element) return page;
  const { Reviews, RatingHistogram, Filters } = page.Element;
  const rows = RatingHistogram?.RatingList;
  const lists = {
    Reviews: recordsWith(Reviews),
    RatingHistogram: { RatingList: rows && recordsWith(rows, 'Rate') },
    Filters: Filters && recordsWith(Filters),
  };
  return { ...page, Element: { ...page.Element, ...lists } };
}

/** The service may ignore the order, the rating and the answer: apply them again to the result. */
export async function getReviewPage(
  ...query: Parameters<typeof buildReviewListUrl>
): Promise<FullReviewPage> {
  return cleanReviewPage((await apiClient.get(buildReviewListUrl(...query))).data);
}

/** Requests a page with one review, to read the product's rating summary. */
export const getRatingSummary = (productId: string) => getReviewPage(productId, 1, 1, '1');

// Settings for real back ends must be https addresses; only the sandbox serves plain HTTP.
const PHOTO_SCHEME = ADMIN_API.startsWith('http:') ? 'http:' : 'https:';

/** The service stores a photo as a protocol-relative link without its file extension. */
export const reviewPhotoUrl = (link: string) => `${PHOTO_SCHEME}${link}.jpg`;
