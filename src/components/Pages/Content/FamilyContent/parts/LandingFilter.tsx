/*
 * Holds only whether the menu is open; the filters, the sort and the search itself belong to the
 * landing search passed in.
 */
import { useState } from 'react';
import type { useLandingSearch } from '../useLandingSearch';
import { FilterMenu } from '@/components/Shop/Filters/FilterMenu';
import { FixedFilterBar } from '@/components/Shop/Filters/FixedFilterBar';

interface Props {
  pageId: string;
  landing: ReturnType<typeof useLandingSearch>;
}

/** A landing page's filter bar and its menu. */
export function LandingFilter({ pageId, landing: { selectedFilters, sort, search } }: Props) {
  // The menu is mounted anew at each opening, so it starts from the current filters and from the
  // sort of the last successful search.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <FixedFilterBar showCompare={false} openFilterMenu={() => setIsOpen(true)} />
      {isOpen && (
        <FilterMenu
          isCustomMenu
          categoryId={pageId}
          selectedFilters={selectedFilters}
          value={sort}
          search={search}
          handleCloseMenu={() => setIsOpen(false)}
        />
      )}
    </>
  );
}
