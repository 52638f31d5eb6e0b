import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { FilterSheet } from './FilterSheet';
import { NO_SORT, SORTING_OPTIONS, type SortOption } from './sorting';
import { sortingGroup } from './sortingGroup';
import { useFilterGroups } from './useFilterGroups';
import type { FilterValue } from '@/services/catalogue/filters';

interface Props {
  /** Uses the custom filter groups of `categoryId` instead of the facets of `categoryPath`. */
  isCustomMenu?: boolean;
  categoryId: string | number;
  categoryPath?: string;
  /** The filters currently applied. */
  selectedFilters: FilterValue[];
  value: SortOption;
  /** Reloads the list with these filters and this sort. */
  search(filters: FilterValue[], sort: SortOption): void;
  handleCloseMenu(): void;
}

/**
 * The filter and sort menu of a listing. Mount it only while it is open: it starts from the applied
 * values, and unmounting discards selections that were not applied.
 */
export function FilterMenu({ selectedFilters, value, search, handleCloseMenu, ...source }: Props) {
  const { groups, isLoading, retry } = useFilterGroups(source);
  const [ticked, setTicked] = useState(selectedFilters);
  const [sort, setSort] = useState(value);

  // The screen can lose focus while the menu is open, for example through a push notification.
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
