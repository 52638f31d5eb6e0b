/*
 * Asks the coupon store for a coupon that matches the product's clusters and draws its name as a
 * one-line badge, or nothing when the store finds none.
 */
import { StyleSheet, View } from 'react-native';
import { ProductBadge } from './ProductBadge';
import type { CatalogProduct } from '@/services/catalogue/products';
import { useCouponStore } from '@/stores/useCouponStore';
import { colors } from '@/theme/colors';

interface Props {
  product: CatalogProduct;
  inline?: boolean;
  theme?: string;
}

/** The badge of the first active coupon for the product's collections, if there is one. */
export function ProductCoupon({ product, inline, theme }: Props) {
  const { findFirstActiveByCollectionIds } = useCouponStore();
  // Object keys are strings, so they become numbers for the lookup: `{ 290: 'x' }` gives `[290]`.
  // A product without clusters passes an empty list.
  const coupon = findFirstActiveByCollectionIds(
    Object.keys(product.productClusters ?? {}).map(Number),
  );
  if (!coupon) return null;
  return (
    <View style={[styles.place, inline ? styles.inline : styles.centred]}>
      <ProductBadge
        icon="ticket"
        text={coupon.name}
        color={theme === 'dark' ? colors.orange : colors.darkColor}
        inline={inline}
        numberOfLines={1}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { maxWidth: '100%' },
  inline: { alignItems: 'flex-start' },
  centred: { width: '100%', alignItems: 'center' },
});
