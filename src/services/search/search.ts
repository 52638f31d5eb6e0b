import { apiClient } from '../http/apiClient';
import { list, number, read, record, text, type ValueOf } from '../http/read';
import { environmentConstants } from '@/config/environmentConstants';
import { pathSegment } from '@/utils/pathSegment';

const { ADMIN_API, VTEX_URL } = environmentConstants;
const PRODUCTS_PER_PAGE = 10;

/** The selected filter values, by facet key. */
export type SearchFacetSelection = Record<string, string[]>;

const foundProducts = record({
  products: list(record({ productId: text }, 'productId')),
  recordsFiltered: number,
});

const suggestion = record({ term: text }, 'term');
export type SearchSuggestion = ValueOf<typeof suggestion>;
const suggestions = record({ searches: list(suggestion) });

const facetValue = record(
  {
    name: text,
    /** The value that the search expects under the facet's key. */
    value: text,
    quantity: number,
  },
  'value',
  'quantity',
);
/** A filter of the search results, such as colour. */
const facet = record({ key: text, name: text, values: list(facetValue) }, 'key', 'values');
const searchFacets = record({ facets: list(facet) });

export interface SearchRequest {
  query: string;
  page: number;
  /** A sort code of the intelligent search. */
  sorting?: string;
  facets?: SearchFacetSelection;
}

/** One page of a text search: the product ids and the count over all pages. */
export async function searchProducts({ query, page, sorting, facets = {} }: SearchRequest) {
  const steps = Object.entries(facets)
    .flatMap(([key, values]) => values.map((value) => `${pathSegment(key)}/${pathSegment(value)}/`))
    .join('');
  const { data } = await apiClient.get(
    `${VTEX_URL}api/io/_v/api/intelligent-search/product_search${steps && `/${steps}`}` +
      `?query=${encodeURIComponent(query)}&page=${page}&count=${PRODUCTS_PER_PAGE}` +
      (sorting ? `&sort=${sorting}` : ''),
  );
  const { products = [], recordsFiltered } = read(foundProducts, data);
  return { products, recordsFiltered };
}

/** The facets of a text search, regardless of the selected filters. */
export async function getSearchFacets(query: string) {
  const { data } = await apiClient.get(
    `${VTEX_URL}api/io/_v/api/intelligent-search/facets/?query=${encodeURIComponent(query)}`,
  );
  const { facets = [] } = read(searchFacets, data);
  return facets
    .filter(({ values }) => values.length)
    .map(({ key, name, values }) => ({
      name: name || key,
      values: values
        .filter(({ quantity }) => quantity > 0)
        .map((each) => ({ ...each, name: each.name || each.value, key })),
    }));
}

/** The autocomplete terms for a query, without duplicates. */
export async function getSearchSuggestions({ query, page, sorting }: SearchRequest) {
  const { data } = await apiClient.get(
    `${ADMIN_API}/super-app/intelligent-search/autocomplete/search_suggestions` +
      `?query=${encodeURIComponent(query)}&page=${page}${sorting ? `&O=${sorting}` : ''}`,
  );
  const { searches = [] } = read(suggestions, data);
  return distinctTerms(searches.map(({ term }) => ({ term: term.trim() })));
}

/** Removes empty terms and case-insensitive duplicates. */
export function distinctTerms(suggestions: SearchSuggestion[]): SearchSuggestion[] {
  const known = new Set(['']);
  return suggestions.filter(({ term }) => {
    const isKnown = known.has(term.toLowerCase());
    known.add(term.toLowerCase());
    return !isKnown;
  });
}
