import { StyleSheet, View } from 'react-native';
import { ProductCoupon } from './ProductCoupon';
import { cardColors } from './cardColors';
import { FreeShippingBadge } from './FreeShippingBadge';
import type { CatalogProduct } from '@/services/catalogue/products';
import { colors } from '@/theme/colors';

interface Props {
  product: CatalogProduct;
  theme?: string;
}

/** The coupon and free-shipping badges of a card. */
export const ImageProductBadges = ({ product, theme }: Props) => (
  <View style={[styles.column, { backgroundColor: cardColors(theme).card }]}>
    <ProductCoupon product={product} theme={theme} />
    <FreeShippingBadge product={product} />
  </View>
);

const styles = StyleSheet.create({
  column: {
    width: '100%',
    alignItems: 'center',
    gap: 8,
    paddingTop: 8,
    paddingHorizontal: 8,
    borderTopWidth: 1,
    borderTopColor: colors.grayLightBorder,
  },
});
