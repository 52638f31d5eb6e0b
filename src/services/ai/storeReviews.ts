import { AI_LIMIT } from '../http/limits';
import { list, number, read, record, text, type ValueOf } from '../http/read';
import { environmentConstants } from '@/config/environmentConstants';
import { http } from '@/platform/http';

const storeReview = record({ rating: number, date: text, review: text, reviewer_name: text });
export type StoreReview = ValueOf<typeof storeReview>;

const response = record({ data: record({ reviews_list: list(storeReview) }) });

/** Customers' reviews of the store, from the AI service, which takes no token. */
export async function getStoreReviews(): Promise<StoreReview[]> {
  const { data } = await http.get(
    `${environmentConstants.WINDOWS_AI_API_URL_ENV}/api/v2/ai/store_reviews`,
    AI_LIMIT,
  );
  return read(response, data).data?.reviews_list ?? [];
}
