import type { SearchFacetSelection } from '@/services/search/search';

/** Selects or deselects a facet value. Keys and values keep their selection order. */
export function toggleFacet(
  chosen: SearchFacetSelection,
  { key, value }: { key: string; value: string },
): SearchFacetSelection {
  const { [key]: values = [], ...others } = chosen;
  if (!values.includes(value)) return { ...chosen, [key]: [...values, value] };
  const rest = values.filter((each) => each !== value);
  return rest.length ? { ...chosen, [key]: rest } : others;
}
