import type { SearchFacetSelection } from '@/services/search';

/** Chooses a value, or lets it go; keys and values stay in the order in which they were chosen. */
export function toggleFacet(
  chosen: SearchFacetSelection,
  { key, value }: { key: string; value: string },
): SearchFacetSelection {
  const { [key]: values = [], ...others } = chosen;
  if (!values.includes(value)) return { ...chosen, [key]: [...values, value] };
  const rest = values.filter((each) => each !== value);
  return rest.length ? { ...chosen, [key]: rest } : others;
}
