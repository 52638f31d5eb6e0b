import { StyleSheet, View } from 'react-native';
import { ImageProduct as ProductPicture } from '../ProductCard/ImageProduct';
import { renderBadge } from '../ProductCard/renderBadge';
import { useBadge } from './useBadge';
import type { CatalogProduct } from '@/services/products';

interface Props {
  product: CatalogProduct;
  showBadges?: boolean;
}

/** A list card's picture, with the badge that the shop gave this product alone. */
export function ImageProduct({ product, showBadges = true }: Props) {
  const badge = useBadge(product.productId);
  return (
    <View>
      <View style={styles.badge}>{renderBadge(badge, product, 'normal', 'relative')}</View>
      <ProductPicture product={product} showBadges={showBadges} />
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 0,
    left: -5,
    width: '100%',
    zIndex: 1,
    alignItems: 'flex-start',
  },
});
