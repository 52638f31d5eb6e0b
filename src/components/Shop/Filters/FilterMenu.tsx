import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { FilterSheet } from './FilterSheet';
import { NO_SORT, SORTING_OPTIONS, type SortOption } from './sorting';
import { sortingGroup } from './sortingGroup';
import { useFilterGroups } from './useFilterGroups';
import type { FilterValue } from '@/services/filters';

interface Props {
  /** The filters are those that editors keep for `categoryId`, else the facets of `categoryPath`. */
  isCustomMenu?: boolean;
  categoryId: string | number;
  categoryPath?: string;
  /** What holds now. */
  selectedFilters: FilterValue[];
  value: SortOption;
  /** Shows the list anew, narrowed by these filters and in this order. */
  search(filters: FilterValue[], sort: SortOption): void;
  handleCloseMenu(): void;
}

/**
 * The filters and the order of a listing. Draw it only while it is open: it begins with what holds,
 * and forgets what was ticked but not applied.
 */
export function FilterMenu({ selectedFilters, value, search, handleCloseMenu, ...source }: Props) {
  const { groups, isLoading, retry } = useFilterGroups(source);
  const [ticked, setTicked] = useState(selectedFilters);
  const [sort, setSort] = useState(value);

  // The page below may be left while the menu is open, by a push message for one.
  const navigation = useNavigation();
  const close = useEffectEvent(handleCloseMenu);
  useEffect(() => navigation.addListener('blur', () => close()), [navigation]);

  const isTicked = (filter: FilterValue) =>
    ticked.some((each) => each.FieldValueId === filter.FieldValueId);

  const filters = groups?.map(({ Name, Values }) => ({
    name: Name,
    options: Values.map((filter) => ({
      label: filter.Value,
      isMarked: isTicked(filter),
      onPress: () =>
        setTicked(
          isTicked(filter)
            ? ticked.filter(({ FieldValueId }) => FieldValueId !== filter.FieldValueId)
            : [...ticked, filter],
        ),
    })),
  }));

  function resetProducts() {
    setTicked([]);
    setSort(NO_SORT);
    search([], NO_SORT);
  }

  function searchByFilter() {
    handleCloseMenu();
    search(ticked, sort);
  }

  return (
    <FilterSheet
      groups={filters ? [sortingGroup(SORTING_OPTIONS, sort, setSort), ...filters] : []}
      isLoading={isLoading}
      onRetry={filters ? undefined : retry}
      onClose={handleCloseMenu}
      onClear={resetProducts}
      onApply={searchByFilter}
    />
  );
}
