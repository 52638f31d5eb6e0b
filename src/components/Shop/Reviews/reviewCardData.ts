/*
 * Maps the reviews of two services, whose fields differ in name and in what may be missing, to the
 * one shape that a review card takes, and lists their photos. Photos of the review service pass
 * through the card mapping first, so both sources share `photosOf`.
 */
import { isRecommendation } from './reviewOrder';
import type { VozClienteReview } from './vozClienteReviews';
import { type FullReview, type ReviewId, reviewPhotoUrl } from '@/services/reviews/reviews';

export interface ReviewCardData {
  /** Without it the review cannot be voted on. */
  reviewId: ReviewId | null;
  authorName: string;
  date: string | null;
  rating: number;
  title: string | null;
  text: string;
  photos: string[];
  recommends: string | null;
  likes: number;
}

export interface ReviewPhoto {
  uri: string;
  /** The stars of the review that the photo belongs to. */
  rating: number;
}

/** `likes` replaces the review's own count after a vote. */
export const vozClienteToReviewCardData = (
  review: VozClienteReview,
  likes?: number,
): ReviewCardData => ({
  reviewId: review.review_id,
  authorName: review.reviewer_name,
  date: review.date,
  rating: review.rating ?? 0,
  title: review.title,
  text: review.texto,
  photos: review.photos,
  recommends: review.recommends,
  likes: likes ?? review.likes,
});

export function fullReviewToReviewCardData(review: FullReview, likes?: number): ReviewCardData {
  // The first field that is present wins, even with 0. When none is there, `Number(undefined)` is
  // NaN, which becomes 0 below.
  const rating = Number(review.Rating ?? review.rating ?? review.Score);
  return {
    reviewId: review.ReviewId ?? null,
    authorName: review.User?.Name || 'Cliente',
    date: review.Date || null,
    rating: isFinite(rating) ? rating : 0,
    title: review.ReviewTitle || null,
    text: review.Review ?? '',
    photos: (review.CustomerPhotos ?? []).map(reviewPhotoUrl),
    recommends: review.CustomFields?.find(isRecommendation)?.Values?.[0] || null,
    likes: likes ?? review.Likes ?? 0,
  };
}

/**
 * The photos keep the order of their reviews, and a review without photos adds nothing.
 */
export const photosOf = (reviews: Pick<VozClienteReview, 'photos' | 'rating'>[]): ReviewPhoto[] =>
  reviews.flatMap(({ photos, rating }) => photos.map((uri) => ({ uri, rating: rating ?? 0 })));

/**
 * The arrow function matters: `map` would otherwise pass the position as the second argument, and
 * it would be taken for `likes`.
 */
export const servicePhotosOf = (reviews: FullReview[]): ReviewPhoto[] =>
  photosOf(reviews.map((review) => fullReviewToReviewCardData(review)));
