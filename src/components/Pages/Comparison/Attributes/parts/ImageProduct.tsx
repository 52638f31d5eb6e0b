/*
 * Centres a product's first picture and lays two optional extras over it: a discount badge and a
 * wish button. The badge depends on the computed percentage, the button on the caller's choice.
 */
import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/Shared/Picture';
import { Text } from '@/components/Shared/Text';
import { discountPercent } from '@/components/Shop/ProductCard/cardPrice';
import { NewWishButton } from '@/components/Shop/ProductCard/NewWishButton';
import type { CatalogProduct } from '@/services/catalogue/products';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes, lengths } from '@/theme/sizes';

/** A column's picture with its discount badge. */
export function ImageProduct({
  product,
  showWish = true,
}: {
  product: CatalogProduct;
  /**
   * `ProductColumn` turns this off, since it wraps the picture in a pressable link of its own.
   */
  showWish?: boolean;
}) {
  // Zero or less hides the badge. A value of 15 gives "15%" with "OFF" on a second line.
  const percent = discountPercent(product);
  return (
    <View style={styles.area}>
      <Picture uri={product.items[0]?.images?.[0]?.imageUrl} width={80} height={80} />
      {percent > 0 && (
        <View style={styles.badge}>
          <Text style={styles.percent}>{`${percent}%\nOFF`}</Text>
        </View>
      )}
      {showWish && (
        <View style={styles.heart}>
          <NewWishButton product={product} size={15} />
        </View>
      )}
    </View>
  );
}

/**
 * The badge and the heart are positioned absolutely, so they take no space and the picture stays
 * put with or without them.
 */
const styles = StyleSheet.create({
  area: { alignItems: 'center', paddingTop: lengths[40], paddingBottom: 4 },
  badge: {
    position: 'absolute',
    top: lengths[16],
    left: 0,
    width: lengths[50],
    height: lengths[50],
    justifyContent: 'center',
    borderRadius: lengths[25],
    backgroundColor: colors.white,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.18)',
  },
  percent: {
    color: colors.tango,
    fontFamily: fonts.bold,
    fontSize: fontSizes.caption,
    textAlign: 'center',
  },
  heart: { position: 'absolute', top: 70, right: 8 },
});
