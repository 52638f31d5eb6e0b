import type { SheetGroup } from './FilterSheet';
import { NO_SORT, type SortOption } from './sorting';

/** The "Ordenar" group of a filter sheet. At most one option is selected. */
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
