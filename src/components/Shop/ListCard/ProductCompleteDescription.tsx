import { type ComponentType, createElement, isValidElement, memo, useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { CompareBar } from '../Comparison/CompareBar';
import { CompareButton } from '../Comparison/CompareButton';
import { useClearPicksAfterCompare } from '../Comparison/picks';
import { AllSeen } from '../Listing/AllSeen';
import { useRecentProducts } from '../Listing/useRecentProducts';
import { isSoldOut } from '../ProductCard/cardPrice';
import { useOpenProduct } from '../ProductCard/useOpenProduct';
import { cardKey, shownProducts } from './shownProducts';
import type { ProductListProps } from './ProductListProps';
import { BuyButton } from './BuyButton';
import { ListCard } from '.';
import { LongList } from '@/components/Shared/LongList';
import type { CatalogProduct } from '@/services/catalogue/products';
import { colors } from '@/theme/colors';

interface Props extends ProductListProps {
  /** The total of all pages, shown in the closing line. */
  totalProducts?: number;
  noMoreData?: boolean;
}

/** The product cards of a category listing. */
export function ProductCompleteDescription({
  products,
  totalProducts = 0,
  noMoreData,
  isMoreLink,
  isCategory,
  isRecent,
  isToCompare,
  isKitLook,
  ListFooterComponent,
  ...list
}: Props) {
  const recent = useRecentProducts(isRecent);
  const data = recent ?? shownProducts(products, isMoreLink || isCategory);
  useClearPicksAfterCompare(isToCompare);
  const renderCard = useCallback(
    ({ item }: { item: CatalogProduct }) => (
      <Card product={item} isToCompare={isToCompare} isKitLook={isKitLook} />
    ),
    [isToCompare, isKitLook],
  );
  return (
    <>
      <LongList
        data={data}
        keyExtractor={cardKey}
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
      {isToCompare && <CompareBar />}
    </>
  );
}

interface CardProps extends Pick<ProductListProps, 'isToCompare' | 'isKitLook'> {
  product: CatalogProduct;
}

const Card = memo(function Card({ product, isToCompare, isKitLook }: CardProps) {
  const openProduct = useOpenProduct();
  return (
    <ListCard product={product} list="category" onOpen={() => openProduct(product, isKitLook)}>
      {isSoldOut(product) ? null : isToCompare ? (
        <CompareButton product={product} />
      ) : (
        <BuyButton isFilled product={product} />
      )}
    </ListCard>
  );
});

const styles = StyleSheet.create({
  end: { padding: 16, backgroundColor: colors.white },
});
