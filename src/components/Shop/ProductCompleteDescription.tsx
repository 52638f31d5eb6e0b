import {
  type ComponentType,
  createElement,
  isValidElement,
  memo,
  type Ref,
  useCallback,
} from 'react';
import { StyleSheet } from 'react-native';
import { BuyButton } from './ListCard/BuyButton';
import { ListCard } from './ListCard/ListCard';
import { shownProducts } from './ListCard/shownProducts';
import { isSoldOut, pixPercent } from './ProductCard/cardPrice';
import { useOpenProduct } from './ProductCard/useOpenProduct';
import { LongList, type LongListHandle, type LongListProps } from '@/components/Shared/LongList';
import { Text } from '@/components/Shared/Text';
import type { CatalogProduct } from '@/services/products';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';

interface Props extends Pick<
  LongListProps<CatalogProduct>,
  'ListHeaderComponent' | 'ListFooterComponent' | 'onEndReached' | 'onScroll'
> {
  ref?: Ref<LongListHandle>;
  products?: CatalogProduct[];
  /** Of the whole listing, for the line at its end. */
  totalProducts?: number;
  noMoreData?: boolean;
  /** Either one shows every product, otherwise the first two do. */
  isMoreLink?: boolean;
  isCategory?: boolean;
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
  const renderCard = useCallback(
    ({ item }: { item: CatalogProduct }) => <Card product={item} isKitLook={isKitLook} />,
    [isKitLook],
  );
  return (
    <LongList
      data={data}
      keyExtractor={({ productId }, at) => `${productId} ${at}`}
      renderItem={renderCard}
      ListFooterComponent={
        <>
          {noMoreData && totalProducts > 0 && data.length > 0 && <EndLine total={totalProducts} />}
          {isValidElement(ListFooterComponent) || !ListFooterComponent
            ? ListFooterComponent
            : createElement(ListFooterComponent as ComponentType)}
        </>
      }
      {...list}
    />
  );
}

function EndLine({ total }: { total: number }) {
  const isMany = total > 1;
  return (
    <Text style={styles.end}>
      {isMany ? 'Você já viu todos os ' : 'Você já viu o '}
      <Text family={fonts.bold}>{total}</Text>
      {isMany ? ' itens' : ' item'}
    </Text>
  );
}

const Card = memo(function Card({
  product,
  isKitLook,
}: {
  product: CatalogProduct;
  isKitLook: boolean;
}) {
  const openProduct = useOpenProduct();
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
  end: { padding: 16, backgroundColor: colors.white, textAlign: 'center' },
});
