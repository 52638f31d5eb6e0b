/*
 * Renders a product listing with its filter bar, header, footer and filter menu. The route's
 * parameters go to `useCategoryListing`, and its products pass through `useCompareMode` and then
 * wait for the flash offer before they reach the list. The applied filters and sort live in one
 * `choice`, which the bar, the header and the menu read and which the menu replaces as a whole.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getIntelligentSearchCategoryPath } from './listings';
import { HeaderList } from './parts/HeaderList';
import { ListEnd } from './parts/ListEnd';
import { useCategoryListing } from './useCategoryListing';
import { useCompareMode } from './useCompareMode';
import { useScrollTop } from './useScrollTop';
import { EVENT_VIEW_CATEGORY, trackEvent } from '@/analytics/attributionBridge';
import { useSmartlookTracking } from '@/analytics/sessionRecording';
import { LightningOffer, useFlashOffer } from '@/components/Shop/Blocks/LightningOffer';
import { FilterMenu } from '@/components/Shop/Filters/FilterMenu';
import { FixedFilterBar } from '@/components/Shop/Filters/FixedFilterBar';
import { ScrollTopButton } from '@/components/Shop/Listing/ScrollTopButton';
import { ProductCompleteDescription } from '@/components/Shop/ListCard/ProductCompleteDescription';
import type { ScreenParams } from '@/navigation/params';

type Props = ScreenParams['ProductCategories'] & {
  /** Shows "Comparar" in the filter bar. */
  showCompare?: boolean;
};

export function CategoriesProducts({ showCompare = false, ...params }: Props) {
  // `isCategory` decides on paging: without it the list gets no `onEndReached`, and the footer is
  // told that the last page has been reached.
  const { item, isCategory, isContentACollection, isMoreLink, isKitLook } = params;
  // What is left in `listing` is the page state and `isFromFilterMenu`. It is spread whole into
  // `ListEnd`, which needs both to choose between skeleton, retry and empty page.
  const { choice, setChoice, selectedCategory, refreshContent, ...listing } =
    useCategoryListing(params);
  // The header's count is `total || products.length`: with a total of 0 and 12 products on screen
  // it says 12. While `isCounted` is false it gets no count at all.
  const { total, isLoading, error } = listing;
  // A failed load says nothing about the number of products.
  const isCounted = !isLoading && (!error || listing.pages > 0 || listing.isFromFilterMenu);
  // While comparing, `loaded` can be an older list than `listing.items`, so what is drawn below
  // must come from here.
  const { products: loaded, ...compare } = useCompareMode(listing);
  const { offer, isPending } = useFlashOffer(loaded.length > 0);
  // While the offer is pending the list gets no products and `ListEnd` is told that it is loading,
  // so the skeleton shows and not the empty page.
  const products = isPending ? [] : loaded;
  const { list, isFarDown, onScroll, toTop } = useScrollTop();
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const openFilterMenu = useCallback(() => setIsMenuOpen(true), []);
  // An entry with content of its own is a custom menu. The bar then has no filter button unless
  // `isContentACollection` is set.
  const isCustomMenu = Boolean(item.content?.length);
  // Hidden after a failure, because it would cover the retry button.
  const hasTopButton = isFarDown && !compare.showToCompare && !error;

  useSmartlookTracking('ProductCategories');
  useEffect(() => trackEvent(EVENT_VIEW_CATEGORY, { name: item.name }), [item.name]);

  return (
    <View style={styles.page}>
      <FixedFilterBar
        {...compare}
        showCompare={showCompare}
        showFilter={!isCustomMenu || Boolean(isContentACollection)}
        openFilterMenu={openFilterMenu}
        sorting={choice.sort.Value}
      />
      <View style={styles.page}>
        <ProductCompleteDescription
          ref={list}
          isCategory={isCategory}
          isMoreLink={isMoreLink}
          isKitLook={isKitLook}
          isToCompare={compare.showToCompare}
          products={products}
          totalProducts={total}
          noMoreData={listing.isLast}
          onScroll={onScroll}
          contentContainerStyle={hasTopButton && styles.besideTopButton}
          onEndReached={isCategory ? listing.loadOnScroll : undefined}
          ListHeaderComponent={
            <>
              <LightningOffer offer={offer} />
              {isMoreLink ? null : (
                <HeaderList
                  item={item}
                  title={isCategory ? item.name : item.sectionTitle}
                  selectedCategory={selectedCategory}
                  count={isCounted ? total || products.length : undefined}
                  filters={choice.filters}
                  openFilterMenu={openFilterMenu}
                  refreshContent={refreshContent}
                />
              )}
            </>
          }
          ListFooterComponent={
            <ListEnd
              {...listing}
              items={products}
              isLoading={isLoading || isPending}
              isLast={listing.isLast || !isCategory}
            />
          }
        />
        {hasTopButton && <ScrollTopButton style={styles.toTop} onPress={() => toTop(true)} />}
      </View>
      {isMenuOpen && (
        <FilterMenu
          isCustomMenu={isCustomMenu}
          categoryId={item.id}
          categoryPath={getIntelligentSearchCategoryPath(item)}
          selectedFilters={choice.filters}
          value={choice.sort}
          search={(filters, sort) => {
            // Jumps without animation, since the products below are about to be replaced.
            toTop(false);
            // Besides starting a new load, this marks the listing as requested by the menu, which
            // changes what the footer shows after a failure.
            setChoice({ filters, sort });
          }}
          handleCloseMenu={() => setIsMenuOpen(false)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  toTop: { right: 10, bottom: 40 },
  // The last card's button scrolls clear of it.
  besideTopButton: { paddingBottom: 56 },
});
