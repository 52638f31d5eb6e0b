import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { cardColors } from '../ProductCard/cardColors';
import { FreeShippingBadge } from '../ProductCard/FreeShippingBadge';
import { NewWishButton } from '../ProductCard/NewWishButton';
import { ProductCoupon } from '../ProductCard/ProductCoupon';
import { useOpenProduct } from '../ProductCard/useOpenProduct';
import type { CatalogProduct } from '@/services/catalogue/products';
import { colors } from '@/theme/colors';

interface Props {
  product: CatalogProduct;
  theme?: string;
  /** The content of the white image area. */
  picture: ReactNode;
  /** The space around the details and the heart. */
  padding: number;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The frame of a product card in a horizontal row: image area, heart and details. */
export function ShowcaseCard({ product, theme, picture, padding, style, children }: Props) {
  const openProduct = useOpenProduct();
  return (
    <View style={[styles.card, { backgroundColor: cardColors(theme).card }, style]}>
      <Pressable
        role="link"
        style={({ pressed }) => [styles.grow, pressed && styles.pressed]}
        onPress={() => openProduct(product)}
      >
        <View style={styles.picture}>{picture}</View>
        <View style={[styles.grow, styles.details, { padding }]}>{children}</View>
      </Pressable>
      <View style={[styles.heart, { top: padding, right: padding }]}>
        <NewWishButton product={product} />
      </View>
    </View>
  );
}

export const ShowcaseCardBadges = ({ product, theme }: Pick<Props, 'product' | 'theme'>) => (
  <View style={styles.badges}>
    <ProductCoupon inline product={product} theme={theme} />
    <FreeShippingBadge inline product={product} />
  </View>
);

const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  grow: { flexGrow: 1 },
  pressed: { opacity: 0.85 },
  picture: {
    borderBottomWidth: 1,
    borderColor: colors.grayLightBorder,
    backgroundColor: colors.white,
  },
  details: { gap: 4 },
  heart: { position: 'absolute' },
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
