import { AI_LIMIT } from '../http/limits';
import { list, openRecord, raw, read, record, text, type ValueOf } from '../http/read';
import { environmentConstants } from '@/config/environmentConstants';
import { http } from '@/platform/http';

/** A product's id, under one of these names, or its whole record. */
export const recommendation = openRecord(
  { productId: text, ProductId: text, product_id: text, id: text },
  raw,
);
export type Recommendation = ValueOf<typeof recommendation>;

const response = record({ data: record({ recomendacoes: list(recommendation) }) });

/** The entries that the AI service recommends for one of its showcases, best first. */
export async function recommend(
  showcase: string,
  body: object,
  count: number,
): Promise<Recommendation[]> {
  const { data } = await http.post(
    `${environmentConstants.WINDOWS_AI_API_URL_ENV}/api/v2/recomendacoes/${showcase}?recommendation_size=${encodeURIComponent(count)}`,
    body,
    AI_LIMIT,
  );
  return read(response, data).data?.recomendacoes ?? [];
}
