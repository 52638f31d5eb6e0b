import { recordsWith, withoutNulls } from './cleanResponse';
import { AI_LIMIT } from './http/limits';
import { environmentConstants } from '@/config/environmentConstants';
import { http } from '@/platform/http';

export interface StoreReview {
  storeReviewId?: string | number;
  rating?: number;
  date?: string;
  review?: string;
  reviewerName?: string;
}

type Received = Pick<StoreReview, 'rating' | 'date' | 'review'> & {
  store_review_id?: string | number;
  reviewer_name?: string;
};

/** Customers' reviews of the store, from the AI service, which takes no token. */
export async function getStoreReviews(): Promise<StoreReview[]> {
  const { data: body } = await http.get(
    `${environmentConstants.WINDOWS_AI_API_URL_ENV}/api/v2/ai/store_reviews`,
    AI_LIMIT,
  );
  return recordsWith<Received>(withoutNulls(body.data?.reviews_list)).map(mapReview);
}

const mapReview = ({ store_review_id, reviewer_name, ...review }: Received): StoreReview => ({
  ...review,
  storeReviewId: store_review_id,
  reviewerName: reviewer_name,
});
