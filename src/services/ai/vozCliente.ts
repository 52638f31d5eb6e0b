import { LIMIT } from '../http/limits';
import {
  flag,
  id,
  list,
  listInPlace,
  number,
  read,
  record,
  text,
  type ValueOf,
} from '../http/read';
import { environmentConstants } from '@/config/environmentConstants';
import { http } from '@/platform/http';

const reviewTag = record(
  {
    nome: text,
    /** Positions in `reviews_list`. */
    reviews: list(number),
  },
  'nome',
);
export type ReviewTag = ValueOf<typeof reviewTag>;

const evaluationSummary = record({ resumo: text, tags: list(reviewTag) });
export type AiEvaluationSummary = ValueOf<typeof evaluationSummary>;

const reviewMedia = record({ photos: list(text), videos: list(text) });
const reviewMeta = record({
  review_id: id,
  rating: number,
  date: text,
  reviewer_name: text,
  title: text,
  recommends: text,
  verified_purchase: flag,
  likes: number,
  dislikes: number,
});

/** The AI service's review data. Entry i of each of the three lists describes the same review. */
const vozCliente = record({
  reviews_list: listInPlace(text, ''),
  reviews_media: listInPlace(reviewMedia, {}),
  reviews_meta: listInPlace(reviewMeta, {}),
  ai_evaluation_summary: evaluationSummary,
});
export type VozClienteData = ValueOf<typeof vozCliente>;

const response = record({ data: vozCliente }, 'data');

export async function getVozCliente(productId: string): Promise<VozClienteData> {
  const { data } = await http.get(
    `${environmentConstants.WINDOWS_AI_API_URL_ENV}/api/v2/ai/llm_pipeline_vozcliente?product_id=${encodeURIComponent(productId)}`,
    LIMIT,
  );
  return read(response, data).data;
}
