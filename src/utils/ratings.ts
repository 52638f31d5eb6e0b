/** How many ratings gave one number of stars. */
export interface RatingHistogramRow {
  Rate: number | string;
  Total?: number | string;
  /** The number of all the product's reviews; screens read it from the first row. */
  TotalReviews?: number | string;
  /** This row's share, 0 to 100. */
  PercentRating?: number | string;
}

/** The rating fields of a catalogue record, in both spellings. */
export interface RatedProduct {
  productID?: string | number;
  productId?: string | number;
  Rating?: number | string;
  rating?: number | string;
  TotalRatings?: number | string;
  totalRatings?: number | string;
}

/** The mean of all ratings; null without any. */
export function calculateRatingFromHistogram(
  ratingList?: readonly RatingHistogramRow[] | null,
): number | null {
  const rows = (ratingList ?? [])
    .map(({ Rate, Total }) => ({ rate: Number(Rate), total: Number(Total) }))
    .filter(({ rate, total }) => isFinite(rate) && isFinite(total) && total > 0);
  const count = rows.reduce((sum, { total }) => sum + total, 0);
  return count ? rows.reduce((sum, { rate, total }) => sum + rate * total, 0) / count : null;
}

/**
 * Converts a rating to the 0–5 scale. The source scale (5, 10 or 100) is inferred from the value.
 */
export function normalizeProductRating(value: unknown): number {
  const rating = Number(value);
  if (!isFinite(rating) || rating <= 0) return 0;
  if (rating <= 5) return rating;
  if (rating <= 10) return rating / 2;
  return Math.min(rating / 20, 5);
}

export const getCatalogProductRating = (product?: RatedProduct | null): number =>
  normalizeProductRating(product?.Rating ?? product?.rating);

export function getCatalogTotalRatings(product?: RatedProduct | null): number {
  const total = Number(product?.TotalRatings ?? product?.totalRatings);
  return isFinite(total) && total > 0 ? total : 0;
}

/** The product's id in the review service. */
export function getProductReviewId(product?: RatedProduct | null): string | undefined {
  const id = String(product?.productID ?? product?.productId ?? '');
  return id.trim() ? id : undefined;
}

export const resolveProductRating = (
  rating: unknown,
  ratingList?: readonly RatingHistogramRow[] | null,
): number => calculateRatingFromHistogram(ratingList) ?? normalizeProductRating(rating);
