import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Category, getIntelligentSearchCategoryPath } from './listings';
import { HeaderList } from './parts/HeaderList';
import { ListEnd } from './parts/ListEnd';
import { useCategoryListing } from './useCategoryListing';
import { useComparisonEnd } from './useComparisonEnd';
import { useScrollTop } from './useScrollTop';
import { EVENT_VIEW_CATEGORY, trackEvent } from '@/analytics/attributionBridge';
import { useSmartlookTracking } from '@/analytics/sessionRecording';
import { FilterMenu } from '@/components/Shop/Filters/FilterMenu';
import { FixedFilterBar } from '@/components/Shop/Filters/FixedFilterBar';
import { ScrollTopButton } from '@/components/Shop/Listing/ScrollTopButton';
import { ProductCompleteDescription } from '@/components/Shop/ProductCompleteDescription';

interface Props {
  item: Category;
  /** The entry lists a collection: unlike products picked by hand it can be filtered. */
  isContentACollection?: boolean;
}

export function CategoriesProducts({ item, isContentACollection }: Props) {
  const { choice, setChoice, selectedCategory, refreshContent, ...listing } =
    useCategoryListing(item);
  const { products, total, isStarting } = listing;
  const { list, isFarDown, onScroll, toTop } = useScrollTop();
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const openFilterMenu = useCallback(() => setIsMenuOpen(true), []);
  const isCustomMenu = Boolean(item.content?.length);

  useSmartlookTracking('ProductCategories');
  useComparisonEnd();
  useEffect(() => trackEvent(EVENT_VIEW_CATEGORY, { name: item.name }), [item.name]);

  return (
    <View style={styles.page}>
      {(!isCustomMenu || isContentACollection) && (
        <FixedFilterBar openFilterMenu={openFilterMenu} sorting={choice.sort.Value} />
      )}
      <View style={styles.page}>
        <ProductCompleteDescription
          ref={list}
          isCategory
          products={products}
          totalProducts={total}
          noMoreData={listing.isLast}
          onScroll={onScroll}
          onEndReached={listing.loadOnScroll}
          ListHeaderComponent={
            <HeaderList
              item={item}
              selectedCategory={selectedCategory}
              count={isStarting ? undefined : total || products.length}
              filters={choice.filters}
              openFilterMenu={openFilterMenu}
              refreshContent={refreshContent}
            />
          }
          ListFooterComponent={<ListEnd {...listing} />}
        />
        {/* It would lie on the button that asks for a lost page. */}
        {isFarDown && !listing.failedAt && (
          <ScrollTopButton style={styles.toTop} onPress={() => toTop(true)} />
        )}
      </View>
      {isMenuOpen && (
        <FilterMenu
          isCustomMenu={isCustomMenu}
          categoryId={item.id}
          categoryPath={getIntelligentSearchCategoryPath(item)}
          selectedFilters={choice.filters}
          value={choice.sort}
          search={(filters, sort) => {
            toTop(false);
            setChoice({ filters, sort });
          }}
          handleCloseMenu={() => setIsMenuOpen(false)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, toTop: { right: 10, bottom: 40 } });
