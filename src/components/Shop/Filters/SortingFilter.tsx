import { useState } from 'react';
import { FilterSheet } from './FilterSheet';
import { NO_SORT, SEARCH_SORTING_OPTIONS, type SortOption } from './sorting';
import { sortingGroup } from './sortingGroup';

interface Props {
  showOrderBy: boolean;
  value?: SortOption;
  onClose(): void;
  onFilter(sort: SortOption): void;
  options?: SortOption[];
}

/** A sheet with the sort options only. Its mark follows `value` when it closes, not when it opens. */
export function SortingFilter({
  showOrderBy,
  value = NO_SORT,
  onClose,
  onFilter,
  options = SEARCH_SORTING_OPTIONS,
}: Props) {
  const [sort, setSort] = useState(value);
  return (
    <FilterSheet
      visible={showOrderBy}
      groups={[sortingGroup(options, sort, setSort)]}
      onClose={() => {
        setSort(value);
        onClose();
      }}
      onClear={() => {
        setSort(NO_SORT);
        onFilter(NO_SORT);
      }}
      onApply={() => {
        onFilter(sort);
        onClose();
      }}
    />
  );
}
