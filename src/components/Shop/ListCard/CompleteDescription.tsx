import { memo, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { CompareCheckBox } from '../Comparison/CompareCheckBox';
import { useClearPicksAfterCompare } from '../Comparison/picks';
import { useRecentProducts } from '../Listing/useRecentProducts';
import { useOpenProduct } from '../ProductCard/useOpenProduct';
import { BuyButton } from './BuyButton';
import type { ProductListProps } from './ProductListProps';
import { cardKey, shownProducts } from './shownProducts';
import { ListCard } from '.';
import { LongList } from '@/components/Shared/LongList';
import type { CatalogProduct } from '@/services/catalogue/products';

/**
 * The product cards of a collection, a search or the wishlist. It is a scrolling list: pass content
 * above and below the cards as its header and footer instead of wrapping it in a scroll view.
 */
export function CompleteDescription({
  products,
  isMoreLink,
  isCategory,
  isRecent,
  isToCompare,
  isKitLook = false,
  ...list
}: ProductListProps) {
  const recent = useRecentProducts(isRecent);
  const given = shownProducts(products, isMoreLink || isCategory);
  useClearPicksAfterCompare(isToCompare);
  const renderCard = useCallback(
    ({ item }: { item: CatalogProduct }) => (
      <Card product={item} isToCompare={isToCompare} isKitLook={isKitLook} />
    ),
    [isToCompare, isKitLook],
  );
  return (
    <LongList
      data={isRecent ? recent : given}
      keyExtractor={cardKey}
      renderItem={renderCard}
      {...list}
    />
  );
}

interface CardProps extends Pick<ProductListProps, 'isToCompare' | 'isKitLook'> {
  product: CatalogProduct;
}

const Card = memo(function Card({ product, isToCompare, isKitLook }: CardProps) {
  const openProduct = useOpenProduct();
  const card = (
    <ListCard product={product} onOpen={() => openProduct(product, isKitLook)}>
      <BuyButton product={product} isKitLook={isKitLook} />
    </ListCard>
  );
  if (!isToCompare) return card;
  return (
    <View style={styles.choice}>
      <CompareCheckBox product={product} />
      <View style={styles.card}>{card}</View>
    </View>
  );
});

const styles = StyleSheet.create({
  choice: { flexDirection: 'row', alignItems: 'center' },
  card: { flex: 1 },
});
