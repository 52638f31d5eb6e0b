import { cleanRecord, isRecord, recordsWith } from './cleanResponse';
import { apiClient } from './http/apiClient';
import { LIMIT } from './http/limits';
import { environmentConstants } from '@/config/environmentConstants';
import { http } from '@/platform/http';
import { pathSegment } from '@/utils/pathSegment';

const { ADMIN_API, WINDOWS_AI_API_URL_ENV } = environmentConstants;

export interface ComparisonRequest {
  products_ids: string[];
  target_audience: string;
  tone: string;
}

export interface GeneralComparison {
  recommendation?: string;
  bulletsProducts?: string[];
  bulletsThemes?: string[];
}

export interface SpecComparison {
  /** One per product, in the order of the request's ids. */
  bullets_comparison?: string[];
  verdict?: string;
  detailed_comparison?: string;
}

const recordOf = (value: unknown) => (isRecord(value) ? value : {});
const textOf = (value: unknown) => (typeof value === 'string' ? value : '');
// A null entry keeps its place, or the next product's value would be shown under this product.
const textsOf = (value: unknown) => (Array.isArray(value) ? value.map(textOf) : []);

async function compare(kind: 'general' | 'specs', request: ComparisonRequest) {
  const { data } = await http.post(
    `${WINDOWS_AI_API_URL_ENV}/api/v2/ai/llm_pipeline_comparador_inteligente_${kind}`,
    request,
    { ...LIMIT, headers: { 'Content-Type': 'application/json', Accept: 'application/json' } },
  );
  return recordOf(recordOf(recordOf(data).data)[`${kind}_comparison`]);
}

export async function fetchGeneralComparison(
  request: ComparisonRequest,
): Promise<GeneralComparison> {
  const general = await compare('general', request);
  return {
    recommendation: textOf(general.recommendation),
    bulletsProducts: textsOf(general.bullets_products),
    bulletsThemes: textsOf(general.bullets_themes_comparison),
  };
}

/** The comparison of each specification by its name, in display order. */
export async function fetchSpecsComparison(
  request: ComparisonRequest,
): Promise<Record<string, SpecComparison>> {
  const specs = Object.entries(await compare('specs', request)).map(([name, value]) => {
    const spec = recordOf(value);
    const cleaned = {
      bullets_comparison: textsOf(spec.bullets_comparison),
      verdict: textOf(spec.verdict),
      detailed_comparison: textOf(spec.detailed_comparison),
    };
    return [name, cleaned] as const;
  });
  return Object.fromEntries(specs);
}

/** The names of the product fields by which a top-level category's products are compared. */
export async function getComparisonAttributes(categoryId: string): Promise<string[]> {
  const { data } = await apiClient.get(
    `${ADMIN_API}/product-comparisons/category/${pathSegment(categoryId)}`,
  );
  const { attributes } = cleanRecord<{ attributes?: { name: string }[] }>(data);
  return recordsWith(attributes, 'name').map(({ name }) => name);
}
