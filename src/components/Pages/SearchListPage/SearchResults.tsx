import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ResultsEnd } from './parts/ResultsEnd';
import { ResultsHead } from './parts/ResultsHead';
import { SearchFilterMenu } from './parts/SearchFilterMenu';
import { ResultsBar } from '@/components/Shop/Filters/ResultsBar';
import type { LongListHandle } from '@/components/Shared/LongList';
import { CompleteDescription } from '@/components/Shop/ListCard/CompleteDescription';
import { SEARCH_SORTING_OPTIONS, type SortOption } from '@/components/Shop/Filters/sorting';
import { SortingFilter } from '@/components/Shop/Filters/SortingFilter';
import { CategoryProductsSkeleton } from '@/components/Shop/Listing/CategoryProductsSkeleton';
import { NothingFound } from '@/components/Shop/Listing/NothingFound';
import { useSearchList } from '@/contexts/SearchList/SearchListProvider';

/**
 * The distance in points at which a scroll loads the next page. `onEndReached` is not used: it fires
 * for a short list without any scroll, and every page sends the search event.
 */
const NEAR_END = 200;

export function SearchResults() {
  const search = useSearchList();
  const { searchText, foundResults, isLoading, facets, searchAutocompleteData } = search;
  const list = useRef<LongListHandle>(null);
  const [openSheet, setOpenSheet] = useState<'filters' | 'sorting'>();
  const closeSheet = () => setOpenSheet(undefined);

  const searchAgain = (chosen = facets, sort?: SortOption) =>
    searchAutocompleteData({
      page: 1,
      isMore: false,
      sortingValue: sort?.content,
      facets: chosen,
    });

  const nothingFound = !isLoading && !foundResults.length && (
    <NothingFound onRetry={search.hasFailed ? () => searchAgain() : undefined} />
  );
  const filters = Object.values(facets).flat().length;
  // The bar stays when filters are applied, because they may be why nothing was found.
  if (nothingFound && !filters) return nothingFound;
  const sorting = SEARCH_SORTING_OPTIONS.find(({ content }) => content === search.sorting);
  return (
    <View style={styles.page}>
      <ResultsBar
        filters={filters}
        sorting={sorting?.Value}
        onFilter={() => setOpenSheet('filters')}
        onSort={() => setOpenSheet('sorting')}
      />
      {isLoading ? (
        <View accessibilityRole="progressbar" accessibilityLabel="Carregando" style={styles.page}>
          <ResultsHead text={searchText} />
          <CategoryProductsSkeleton count={4} />
        </View>
      ) : (
        nothingFound || (
          <CompleteDescription
            ref={list}
            isMoreLink
            isCategory
            products={foundResults}
            onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
              const remaining = contentSize.height - layoutMeasurement.height - contentOffset.y;
              if (remaining <= NEAR_END) search.loadOnScroll();
            }}
            ListHeaderComponent={
              <ResultsHead text={searchText} total={search.totalProductsSearch} />
            }
            ListFooterComponent={
              <ResultsEnd
                {...search}
                toTop={() => list.current?.scrollToOffset({ offset: 0, animated: true })}
              />
            }
          />
        )
      )}
      <SearchFilterMenu
        visible={openSheet === 'filters'}
        query={searchText}
        selectedFacets={facets}
        sortingValue={sorting}
        onClose={closeSheet}
        onApply={(chosen, sort) => {
          closeSheet();
          void searchAgain(chosen, sort);
        }}
      />
      <SortingFilter
        showOrderBy={openSheet === 'sorting'}
        value={sorting}
        onClose={closeSheet}
        onFilter={(sort) => searchAgain(facets, sort)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, overflow: 'hidden' } });
