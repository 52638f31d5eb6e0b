import { toggleFacet } from '../toggleFacet';
import { useSearchFacets } from '../useSearchFacets';
import { FilterSheet } from '@/components/Shop/Filters/FilterSheet';
import {
  NO_SORT,
  SEARCH_SORTING_OPTIONS,
  type SortOption,
} from '@/components/Shop/Filters/sorting';
import { sortingGroup } from '@/components/Shop/Filters/sortingGroup';
import { useDraft } from '@/components/Shop/Filters/useDraft';
import type { SearchFacetSelection } from '@/services/search/search';

interface Props {
  visible: boolean;
  query: string;
  selectedFacets: SearchFacetSelection;
  sortingValue?: SortOption;
  onClose(): void;
  onApply(facets: SearchFacetSelection, sort: SortOption): void;
}

/** The filter and sort sheet of the search results. */
export function SearchFilterMenu({
  visible,
  query,
  selectedFacets,
  sortingValue = NO_SORT,
  onClose,
  onApply,
}: Props) {
  const { facets, isLoading } = useSearchFacets(query, visible);
  const [chosen, setChosen] = useDraft(selectedFacets, visible);
  const [sort, setSort] = useDraft(sortingValue, visible);

  const groups = facets.map(({ name, values }) => ({
    name,
    options: values.map((value) => ({
      label: `${value.name} (${value.quantity})`,
      isMarked: Boolean(chosen[value.key]?.includes(value.value)),
      onPress: () => setChosen(toggleFacet(chosen, value)),
    })),
  }));
  return (
    <FilterSheet
      visible={visible}
      isLoading={isLoading}
      groups={[sortingGroup(SEARCH_SORTING_OPTIONS, sort, setSort), ...groups]}
      onClose={onClose}
      onClear={() => onApply({}, NO_SORT)}
      onApply={() => onApply(chosen, sort)}
    />
  );
}
