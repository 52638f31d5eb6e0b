import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { NewWishButton } from '../ProductCard/NewWishButton';
import { isSoldOut } from '../ProductCard/cardPrice';
import { FreeShippingBadge } from '../ProductCard/FreeShippingBadge';
import { PriceBlock } from '../ProductCard/PriceBlock';
import { ProductNames } from '../ProductCard/ProductNames';
import { ProductCoupon } from '../ProductCard/ProductCoupon';
import { withCardBoundary } from '../ProductCard/withCardBoundary';
import { ProductSpecs } from '../ProductSpecs';
import { ImageProduct } from './ImageProduct';
import type { CatalogProduct } from '@/services/catalogue/products';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

interface Props {
  product: CatalogProduct;
  list?: 'category' | 'other';
  onOpen(): void;
  /** The card's action button. */
  children?: ReactNode;
}

/** A product card of the category, collection, search and wishlist screens. */
export const ListCard = withCardBoundary(Card);

function Card({ product, list = 'other', onOpen, children }: Props) {
  return (
    <View style={styles.card}>
      <View style={styles.badges}>
        <ProductCoupon inline product={product} />
        <FreeShippingBadge inline product={product} />
      </View>
      <Pressable
        role="link"
        style={({ pressed }) => [styles.product, pressed && styles.pressed]}
        onPress={onOpen}
      >
        <ImageProduct product={product} showBadges={false} />
        <View style={styles.details}>
          <View style={styles.names}>
            <ProductNames product={product} size={fontSizes.fixed.subtitle} />
          </View>
          {!isSoldOut(product) && <ProductSpecs product={product} />}
          <PriceBlock product={product} list={list} />
        </View>
      </Pressable>
      {children}
      <View style={styles.heart}>
        <NewWishButton product={product} />
      </View>
    </View>
  );
}

const HEART = 32;

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    width: '96%',
    marginVertical: 4,
    padding: 8,
    borderRadius: 8,
    backgroundColor: colors.white,
  },
  // Leaves room for the heart button.
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, marginRight: HEART },
  product: { flexDirection: 'row', gap: 10, paddingVertical: 8 },
  pressed: { opacity: 0.85 },
  details: { flex: 1, gap: 8 },
  names: { marginRight: HEART },
  heart: { position: 'absolute', top: 8, right: 8 },
});
