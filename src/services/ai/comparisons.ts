import { apiClient } from '../http/apiClient';
import { LIMIT } from '../http/limits';
import {
  list,
  listInPlace,
  mapOf,
  read,
  type Reader,
  record,
  text,
  type ValueOf,
} from '../http/read';
import { environmentConstants } from '@/config/environmentConstants';
import { http } from '@/platform/http';
import { pathSegment } from '@/utils/pathSegment';

const { ADMIN_API, WINDOWS_AI_API_URL_ENV } = environmentConstants;

export interface ComparisonRequest {
  products_ids: string[];
  target_audience: string;
  tone: string;
}

const generalComparison = record({
  recommendation: text,
  bullets_products: list(text),
  bullets_themes_comparison: list(text),
});
export type GeneralComparison = ValueOf<typeof generalComparison>;

const specComparison = record({
  /** One per product, in the order of the request's ids. An unreadable one is empty. */
  bullets_comparison: listInPlace(text, ''),
  verdict: text,
  detailed_comparison: text,
});
export type SpecComparison = ValueOf<typeof specComparison>;

async function compare<Comparison>(
  kind: 'general' | 'specs',
  declaration: Reader<Comparison>,
  request: ComparisonRequest,
): Promise<Comparison | undefined> {
  const { data } = await http.post(
    `${WINDOWS_AI_API_URL_ENV}/api/v2/ai/llm_pipeline_comparador_inteligente_${kind}`,
    request,
    { ...LIMIT, headers: { 'Content-Type': 'application/json', Accept: 'application/json' } },
  );
  const name = `${kind}_comparison`;
  return read(record({ data: record({ [name]: declaration }) }), data).data?.[name];
}

export const fetchGeneralComparison = (request: ComparisonRequest) =>
  compare('general', generalComparison, request);

/** The comparison of each specification by its name, in display order. */
export const fetchSpecsComparison = (request: ComparisonRequest) =>
  compare('specs', mapOf(specComparison), request);

const comparisonFields = record({ attributes: list(record({ name: text }, 'name')) });

/** The names of the product fields by which a top-level category's products are compared. */
export async function getComparisonAttributes(categoryId: string): Promise<string[]> {
  const { data } = await apiClient.get(
    `${ADMIN_API}/product-comparisons/category/${pathSegment(categoryId)}`,
  );
  const { attributes = [] } = read(comparisonFields, data);
  return attributes.map(({ name }) => name);
}
