import { apiClient } from '../http/apiClient';
import { TRANSFER_LIMIT } from '../http/limits';
import { list, number, raw, read, record, text } from '../http/read';
import type { ReviewId } from './reviews';
import { environmentConstants } from '@/config/environmentConstants';
import { clock } from '@/utils/clock';

const { ADMIN_API } = environmentConstants;

export interface NewReviewBody {
  Rating: number;
  ReviewTitle: string;
  Review: string;
  Date: string;
  CustomerPhotos: string[];
  CustomFields: { Name: string; Values: string[] }[];
  User: { YourviewsUserId: 0; Name: string; Email: string };
  Product: { YourviewsProductId: 0; ProductId: string; Name?: string; Url?: string; Image: string };
}

const writeResponse = record({
  /** Raw, so that no value of another type can turn a refusal into a success. */
  HasErrors: raw,
  ErrorList: list(record({ Error: text })),
  Element: record({ TotalLikes: number }),
});

/** Returns the review's new number of votes, or null when the response has none. */
export async function voteReviewAsUseful(reviewId: ReviewId): Promise<number | null> {
  const body = { reviewId, like: true };
  const { data } = await apiClient.post(`${ADMIN_API}/reviewvote/vote`, body);
  const { HasErrors, ErrorList, Element } = read(writeResponse, data);
  if (HasErrors) throw new Error(ErrorList?.[0]?.Error || 'Não foi possível registrar o voto.');
  return Element?.TotalLikes ?? null;
}

/** Returns false when the service refuses the review. It takes one per customer and product. */
export async function insertReview(review: NewReviewBody): Promise<boolean> {
  const { data } = await apiClient.post(`${ADMIN_API}/review/insert`, review);
  return !read(writeResponse, data).HasErrors;
}

let lastPhotoNumber = 0;

/** Uploads a photo and returns its link for `CustomerPhotos`. */
export async function uploadReviewPhoto(base64: string): Promise<string> {
  const blob = Array.from(atob(base64), (character) => character.charCodeAt(0));
  // Two uploads in one millisecond must not share a name: the second would replace the first.
  lastPhotoNumber = Math.max(clock.now(), lastPhotoNumber + 1);
  const url = `${ADMIN_API}/images/rn-norv-${lastPhotoNumber}`;
  const { status, data } = await apiClient.post(url, { blob }, TRANSFER_LIMIT);
  const { link } = read(record({ link: text }), data);
  if (status !== 200 || !link) throw new Error('The photo was not stored');
  return link;
}
