/*
 * Shows the title with the result count and the applied filters and, if the entry has children,
 * the chips that narrow the listing. A tapped chip goes out through `refreshContent` and comes
 * back as `selectedCategory`, which marks the chip.
 */
import { memo } from 'react';
import { ActiveFilters } from './ActiveFilters';
import { FilterList } from '@/components/Shop/Listing/FilterList';
import { HomeCategoriesList } from '@/components/Shop/Listing/HomeCategoriesList';
import type { FilterValue } from '@/services/catalogue/filters';
import type { Category } from '@/services/catalogue/menuCategories';

interface Props {
  item: Category;
  title?: string;
  /**
   * Also extends the title: `Notebooks` with the chip `Gamer` reads `Notebooks - Gamer`.
   */
  selectedCategory?: string;
  /** Undefined while the first page loads and after it failed. */
  count?: number;
  filters: FilterValue[];
  /**
   * Both callbacks must keep their identity between renders, or `memo` has no effect.
   */
  openFilterMenu(): void;
  refreshContent(chip?: Category): void;
}

/** The list's header. Memoised, so that it does not re-render for each page. */
export const HeaderList = memo(function HeaderList({
  item: { children },
  title,
  selectedCategory,
  count,
  filters,
  openFilterMenu,
  refreshContent,
}: Props) {
  return (
    <>
      <FilterList
        title={selectedCategory ? `${title} - ${selectedCategory}` : title}
        count={count}
        noun="resultado"
      >
        <ActiveFilters filters={filters} onPress={openFilterMenu} />
      </FilterList>
      {children?.length ? (
        <HomeCategoriesList
          isCategory
          optionsCategories={children}
          selectedCategory={selectedCategory}
          refreshContent={refreshContent}
        />
      ) : null}
    </>
  );
});
