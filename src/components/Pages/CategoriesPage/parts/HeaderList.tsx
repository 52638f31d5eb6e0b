import { memo } from 'react';
import type { Category } from '../listings';
import { ActiveFilters } from './ActiveFilters';
import { HomeCategoriesList } from './HomeCategoriesList';
import { FilterList } from '@/components/Shop/Listing/FilterList';
import type { FilterValue } from '@/services/filters';

interface Props {
  item: Category;
  selectedCategory?: string;
  /** Unknown while the first page loads. */
  count?: number;
  filters: FilterValue[];
  openFilterMenu(): void;
  refreshContent(chip?: Category): void;
}

/** Stands above the cards, and is not drawn again for each page of them. */
export const HeaderList = memo(function HeaderList({
  item: { name, children },
  selectedCategory,
  count,
  filters,
  openFilterMenu,
  refreshContent,
}: Props) {
  return (
    <>
      <FilterList
        title={selectedCategory ? `${name} - ${selectedCategory}` : name}
        count={count}
        noun="resultado"
      >
        <ActiveFilters filters={filters} onPress={openFilterMenu} />
      </FilterList>
      {children?.length ? (
        <HomeCategoriesList
          optionsCategories={children}
          selectedCategory={selectedCategory}
          refreshContent={refreshContent}
        />
      ) : null}
    </>
  );
});
