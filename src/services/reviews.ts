import { cleanRecord } from './cleanResponse';
import { apiClient } from './http/apiClient';
import { environmentConstants } from '@/config/environmentConstants';
import { pathSegment } from '@/utils/pathSegment';
import type { RatingHistogramRow } from '@/utils/ratings';

/** A page of a product's reviews. Only the rating summary is typed here. */
export interface FullReviewPage {
  Element?: {
    Rating?: number | string;
    TotalRatings?: number | string;
    RatingHistogram?: { RatingList?: RatingHistogramRow[] };
  };
}

/** Requests a page with one review, to read the product's rating summary. */
export async function getRatingSummary(reviewId: string): Promise<FullReviewPage> {
  const address = `${environmentConstants.ADMIN_API}/review/${pathSegment(reviewId)}/fullreview`;
  const { data } = await apiClient.get(`${address}?page=1&count=1&orderBy=1`);
  return cleanRecord<FullReviewPage>(data);
}
