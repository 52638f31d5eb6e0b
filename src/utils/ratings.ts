/** How many ratings gave one number of stars. */
export interface RatingHistogramRow {
  Rate: number | string;
  Total: number | string;
}

/** What a catalogue record says of its ratings, in either of its spellings. */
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

/** Records rate up to 5, 10 or 100; which of them only the value itself tells. */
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

/** The id under which the review service knows the product. */
export function getProductReviewId(product?: RatedProduct | null): string | undefined {
  const id = String(product?.productID ?? product?.productId ?? '');
  return id.trim() ? id : undefined;
}

export const resolveProductRating = (
  rating: unknown,
  ratingList?: readonly RatingHistogramRow[] | null,
): number => calculateRatingFromHistogram(ratingList) ?? normalizeProductRating(rating);
