import { isRecord, recordsWith, withoutNulls } from './cleanResponse';
import type { ReviewId } from './reviews';
import { LIMIT } from './http/limits';
import { environmentConstants } from '@/config/environmentConstants';
import { http } from '@/platform/http';

export interface ReviewTag {
  nome: string;
  /** Positions in `reviews_list`. */
  reviews?: number[];
}

export interface AiEvaluationSummary {
  resumo?: string;
  tags: ReviewTag[];
}

/** The AI service's review data. Entry i of each of the three lists describes the same review. */
export interface VozClienteData {
  reviews_list: string[];
  reviews_media: { photos?: string[]; videos?: string[] }[];
  reviews_meta: {
    review_id?: ReviewId;
    rating?: number;
    date?: string;
    reviewer_name?: string;
    title?: string;
    recommends?: string;
    verified_purchase?: boolean;
    likes?: number;
    dislikes?: number;
  }[];
  ai_evaluation_summary?: AiEvaluationSummary;
}

export async function getVozCliente(productId: string): Promise<VozClienteData> {
  const { data: body } = await http.get(
    `${environmentConstants.WINDOWS_AI_API_URL_ENV}/api/v2/ai/llm_pipeline_vozcliente?product_id=${encodeURIComponent(productId)}`,
    LIMIT,
  );
  const data: unknown = body?.data;
  if (!isRecord(data)) throw new Error('The response has no review data');
  const summary = withoutNulls(data.ai_evaluation_summary) as AiEvaluationSummary | null;
  return {
    reviews_list: cleanEntries(data.reviews_list, ''),
    reviews_media: cleanEntries<VozClienteData['reviews_media'][number]>(
      data.reviews_media,
      {},
    ).map((media) => ({ ...media, photos: listOf(media.photos) })),
    reviews_meta: cleanEntries(data.reviews_meta, {}),
    ai_evaluation_summary: summary
      ? {
          ...summary,
          tags: recordsWith(summary.tags, 'nome').map((tag) => ({
            ...tag,
            reviews: listOf(tag.reviews),
          })),
        }
      : undefined,
  };
}

const listOf = <Entry>(value?: Entry[]): Entry[] => (Array.isArray(value) ? value : []);

/** Replaces a null entry instead of dropping it, which would shift this list against the others. */
const cleanEntries = <Entry>(list: unknown, empty: Entry): Entry[] =>
  Array.isArray(list) ? list.map((entry) => withoutNulls(entry) ?? empty) : [];
