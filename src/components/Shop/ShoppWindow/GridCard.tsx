/*
 * Draws a product card whose picture, badges, names, specs and price form one link to the product.
 * The wish button lies over that link as a sibling, not inside it, so a tap on the heart does not
 * also open the product. The card is wrapped by `withCardBoundary` and then by `memo`, which skips
 * a re-render of the parent when the props are the same.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { NewWishButton } from '../ProductCard/NewWishButton';
import { cardColors } from '../ProductCard/cardColors';
import { ImageProduct } from '../ProductCard/ImageProduct';
import { ImageProductBadges } from '../ProductCard/ImageProductBadges';
import { PriceBlock } from '../ProductCard/PriceBlock';
import { ProductNames } from '../ProductCard/ProductNames';
import { renderBadge } from '../ProductCard/renderBadge';
import { useOpenProduct } from '../ProductCard/useOpenProduct';
import { withCardBoundary } from '../ProductCard/withCardBoundary';
import { ProductSpecs } from '../ProductSpecs';
import type { BadgeInfo } from '@/services/catalogue/badges';
import type { CatalogProduct } from '@/services/catalogue/products';
import { colors } from '@/theme/colors';

interface Props {
  product: CatalogProduct;
  badge?: BadgeInfo | null;
  theme?: string;
}

/** A product card of the two-column grid. */
export const GridCard = memo(withCardBoundary(Card));

/**
 * Being a function declaration, it is hoisted and can be wrapped by `GridCard` above.
 */
function Card({ product, badge, theme }: Props) {
  const openProduct = useOpenProduct();
  // Any theme but "dark", including a missing one, gets the thin border.
  const isDark = theme === 'dark';
  // `ImageProduct` is told to leave out its badges because the card places `ImageProductBadges`
  // below the picture itself.
  return (
    <View
      style={[styles.card, { backgroundColor: cardColors(theme).card }, !isDark && styles.border]}
    >
      <Pressable
        role="link"
        style={({ pressed }) => [styles.touch, pressed && styles.pressed]}
        onPress={() => openProduct(product)}
      >
        <View style={styles.picture}>
          {renderBadge(badge, product)}
          <ImageProduct product={product} theme={theme} showBadges={false} />
        </View>
        <ImageProductBadges product={product} theme={theme} />
        <View style={styles.details}>
          <ProductNames product={product} theme={theme} />
          <View style={styles.specs}>
            <ProductSpecs product={product} theme={theme} />
          </View>
          <PriceBlock product={product} theme={theme} />
        </View>
      </Pressable>
      <View style={styles.heart}>
        <NewWishButton product={product} />
      </View>
    </View>
  );
}

/**
 * Two cards of 48% leave a 4% gutter in a row that spreads them apart. `overflow` cuts the white
 * picture area to the rounded corners. `touch` has to grow as well, since the free height of a
 * stretched card reaches `details` and `specs` only through it.
 */
const styles = StyleSheet.create({
  card: { width: '48%', overflow: 'hidden', borderRadius: 12 },
  border: { borderWidth: 1, borderColor: colors.grayLightBorder },
  touch: { flexGrow: 1 },
  pressed: { opacity: 0.85 },
  picture: { paddingVertical: 8, backgroundColor: colors.white },
  heart: { position: 'absolute', top: 8, right: 8 },
  details: { flexGrow: 1, gap: 4, padding: 10 },
  // Takes the free space, so that the prices of neighbouring cards line up.
  specs: { flexGrow: 1, marginVertical: 6 },
});
