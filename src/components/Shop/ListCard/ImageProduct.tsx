import { StyleSheet, View } from 'react-native';
import { ImageProduct as ProductPicture } from '../ProductCard/ImageProduct';
import { renderBadge } from '../ProductCard/renderBadge';
import { useBadge } from './useBadge';
import type { CatalogProduct } from '@/services/catalogue/products';

interface Props {
  product: CatalogProduct;
  showBadges?: boolean;
}

/** A list card's picture with the product's association badge. */
export function ImageProduct({ product, showBadges = true }: Props) {
  return (
    <View>
      <AssociationBadge product={product} />
      <ProductPicture product={product} showBadges={showBadges} />
    </View>
  );
}

/** A component of its own, so that loading the badge does not re-render the picture. */
function AssociationBadge({ product }: Props) {
  const badge = renderBadge(useBadge(product.productId), product, 'normal', 'relative');
  return badge ? <View style={styles.badge}>{badge}</View> : null;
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
