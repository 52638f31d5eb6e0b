import { useIsPainted } from './useIsPainted';
import { type FullReviewPage, getRatingSummary } from '@/services/reviews/reviews';
import type { CatalogProduct } from '@/services/catalogue/products';
import { useLoad } from '@/stores/useLoad';
import {
  getCatalogProductRating,
  getCatalogTotalRatings,
  getProductReviewId,
  resolveProductRating,
} from '@/utils/ratings';

export interface RatingStars {
  /** 0 to 5. */
  rating: number;
  totalRatings: number;
}

/** The review service's rating, or the catalogue's while that is loading or unavailable. */
export function useRatingStars(product?: CatalogProduct): RatingStars {
  const reviewId = getProductReviewId(product);
  const { data: summary } = useLoad(
    useIsPainted() && !!reviewId && (() => getRatingSummary(reviewId)),
    [product],
  );
  return ratingStarsOf(product, summary);
}

function ratingStarsOf(product?: CatalogProduct, summary?: FullReviewPage): RatingStars {
  const rating = getCatalogProductRating(product);
  const totalRatings = getCatalogTotalRatings(product);
  const { Element } = summary ?? {};
  if (!Element) return { rating, totalRatings };
  return {
    rating: resolveProductRating(Element.Rating, Element.RatingHistogram?.RatingList) || rating,
    totalRatings: Number(Element.TotalRatings) || totalRatings,
  };
}
