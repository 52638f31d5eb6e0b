import { cleanRecord, recordsWith } from './cleanResponse';
import { AI_LIMIT } from './http/limits';
import { environmentConstants } from '@/config/environmentConstants';
import { http } from '@/platform/http';

type Entry = Record<string, unknown>;

/** The entries that the AI service recommends for one of its showcases, best first. */
export async function recommend(showcase: string, body: object, count: number): Promise<Entry[]> {
  const { data } = await http.post(
    `${environmentConstants.WINDOWS_AI_API_URL_ENV}/api/v2/recomendacoes/${showcase}?recommendation_size=${encodeURIComponent(count)}`,
    body,
    AI_LIMIT,
  );
  return recordsWith(cleanRecord<{ data?: { recomendacoes?: Entry[] } }>(data).data?.recomendacoes);
}
