import type { SheetGroup } from './FilterSheet';
import { NO_SORT, type SortOption } from './sorting';

/** The orders in a filter sheet, of which one or none is marked. */
export const sortingGroup = (
  options: SortOption[],
  sort: SortOption,
  setSort: (sort: SortOption) => void,
): SheetGroup => ({
  name: 'Ordenar',
  options: options.map((option) => {
    const isMarked = option.content === sort.content;
    return {
      label: option.Value,
      isMarked,
      onPress: () => setSort(isMarked ? NO_SORT : option),
    };
  }),
});
