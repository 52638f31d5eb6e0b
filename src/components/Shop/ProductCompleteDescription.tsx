/*
 * Shows products in a scrolling `LongList`, one card per row, and closes with a footer. The
 * products pass through `shownProducts` first, and each card then opens its product page through
 * `useOpenProduct`. Props that are not picked out here go on to the list.
 */
import { type ComponentType, createElement, isValidElement, memo, useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { BuyButton } from './ListCard/BuyButton';
import { ListCard } from './ListCard';
import type { ProductListProps } from './ListCard/ProductListProps';
import { shownProducts } from './ListCard/shownProducts';
import { AllSeen } from './Listing/AllSeen';
import { isSoldOut, pixPercent } from './ProductCard/cardPrice';
import { useOpenProduct } from './ProductCard/useOpenProduct';
import { LongList } from '@/components/Shared/LongList';
import type { CatalogProduct } from '@/services/products';
import { colors } from '@/theme/colors';

interface Props extends ProductListProps {
  /** Of the whole listing, for the line at its end. */
  totalProducts?: number;
  /**
   * Allows the closing line, which also needs a positive total and at least one shown product.
   */
  noMoreData?: boolean;
  isKitLook?: boolean;
}

/** The products of a category, page by page as the shopper scrolls. */
export function ProductCompleteDescription({
  products,
  totalProducts = 0,
  noMoreData,
  isMoreLink,
  isCategory,
  isKitLook = false,
  ListFooterComponent,
  ...list
}: Props) {
  const data = shownProducts(products, isMoreLink || isCategory);
  // The function stays the same until `isKitLook` changes, so a new page of products does not give
  // the list a new `renderItem`.
  const renderCard = useCallback(
    ({ item }: { item: CatalogProduct }) => <Card product={item} isKitLook={isKitLook} />,
    [isKitLook],
  );
  // The position is part of the key, so a product that occurs twice still gets distinct keys, such
  // as `7 0` and `7 3`. The caller's footer may be an element or a component; only a component
  // needs `createElement`.
  return (
    <LongList
      data={data}
      keyExtractor={({ productId }, at) => `${productId} ${at}`}
      renderItem={renderCard}
      ListFooterComponent={
        <>
          {noMoreData && totalProducts > 0 && data.length > 0 && (
            <AllSeen total={totalProducts} style={styles.end} />
          )}
          {isValidElement(ListFooterComponent) || !ListFooterComponent
            ? ListFooterComponent
            : createElement(ListFooterComponent as ComponentType)}
        </>
      }
      {...list}
    />
  );
}

/**
 * `memo` skips cards whose product object and flag are unchanged when the list grows.
 */
const Card = memo(function Card({
  product,
  isKitLook,
}: {
  product: CatalogProduct;
  isKitLook: boolean;
}) {
  const openProduct = useOpenProduct();
  // The buy button is left out only for a stock of exactly 0, so a product with unknown stock
  // keeps it.
  return (
    <ListCard
      product={product}
      pixLabel={pixPercent(product)}
      onOpen={() => openProduct(product, isKitLook)}
    >
      {!isSoldOut(product) && <BuyButton isFilled product={product} />}
    </ListCard>
  );
});

const styles = StyleSheet.create({
  end: { padding: 16, backgroundColor: colors.white },
});
