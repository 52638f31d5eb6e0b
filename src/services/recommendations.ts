import { cleanRecord, recordsWith } from './cleanResponse';
import { environmentConstants } from '@/config/environmentConstants';
import { http } from '@/platform/http';

interface Recommendations {
  data?: { recomendacoes?: { productId?: string | number }[] };
}

/** The ids of the products recommended with this one, best first. */
export async function getRelatedProductIds(productId: string, count = 6): Promise<string[]> {
  const { data } = await http.post(
    `${environmentConstants.WINDOWS_AI_API_URL_ENV}/api/v2/recomendacoes/vitrine_pdp_inteligente?recommendation_size=${count}`,
    { product_id: productId },
  );
  const found = cleanRecord<Recommendations>(data).data?.recomendacoes;
  return recordsWith(found, 'productId').map((each) => String(each.productId));
}
