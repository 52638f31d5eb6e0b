import { StyleSheet, View } from 'react-native';
import { ImageProductBadges } from './ImageProductBadges';
import { Picture } from '@/components/Shared/Picture';
import type { CatalogProduct } from '@/services/catalogue/products';
import { type Length, lengths } from '@/theme/sizes';

interface Props {
  product: CatalogProduct;
  theme?: string;
  /** The side of the square image, before scaling to the window. */
  size?: Length;
  centered?: boolean;
  showBadges?: boolean;
}

/** A product's first image, optionally with its badges below. */
export function ImageProduct({
  product,
  theme,
  size = 130,
  centered = false,
  showBadges = true,
}: Props) {
  const side = lengths[size];
  return (
    <View style={centered && styles.centered}>
      <Picture
        uri={product.items?.[0]?.images?.[0]?.imageUrl}
        width={side}
        height={side}
        style={styles.picture}
      />
      {showBadges && <ImageProductBadges product={product} theme={theme} />}
    </View>
  );
}

const styles = StyleSheet.create({
  centered: { alignSelf: 'center' },
  picture: { alignSelf: 'center' },
});
