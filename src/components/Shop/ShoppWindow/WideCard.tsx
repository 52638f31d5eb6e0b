/*
 * Draws a product card as a row: a white panel with the picture, the coupon and the shipping
 * badge, then the names, specs and price. Both halves belong to one link that opens the product,
 * while the wish button is laid over it as a sibling, so that its taps stay separate. The exported
 * card is memoised around `withCardBoundary`, so a parent's re-render with unchanged props does
 * not redraw it.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { NewWishButton } from '../ProductCard/NewWishButton';
import { cardColors } from '../ProductCard/cardColors';
import { FreeShippingBadge } from '../ProductCard/FreeShippingBadge';
import { ImageProduct } from '../ProductCard/ImageProduct';
import { PriceBlock } from '../ProductCard/PriceBlock';
import { ProductNames } from '../ProductCard/ProductNames';
import { renderBadge } from '../ProductCard/renderBadge';
import { useOpenProduct } from '../ProductCard/useOpenProduct';
import { withCardBoundary } from '../ProductCard/withCardBoundary';
import { ProductCoupon } from '../ProductCard/ProductCoupon';
import { ProductSpecs } from '../ProductSpecs';
import type { BadgeInfo } from '@/services/catalogue/badges';
import type { CatalogProduct } from '@/services/catalogue/products';
import { colors } from '@/theme/colors';

interface Props {
  product: CatalogProduct;
  badge?: BadgeInfo | null;
  /**
   * Asks for the thin border, which the dark theme leaves out even when this is true.
   */
  border?: boolean;
  theme?: string;
}

/** A full-width product card, with the image on the left and the details on the right. */
export const WideCard = memo(withCardBoundary(Card));

function Card({ product, badge, border, theme }: Props) {
  const openProduct = useOpenProduct();
  // The badge comes before the picture in the tree and would be painted under it, which is why its
  // style has a `zIndex`.
  return (
    <View
      style={[
        styles.card,
        { backgroundColor: cardColors(theme).card },
        border && theme !== 'dark' && styles.border,
      ]}
    >
      <Pressable
        role="link"
        style={({ pressed }) => [styles.touch, pressed && styles.pressed]}
        onPress={() => openProduct(product)}
      >
        <View style={styles.panel}>
          <View style={styles.badge}>{renderBadge(badge, product, 'normal', 'relative')}</View>
          <ImageProduct product={product} theme={theme} showBadges={false} />
          <View style={styles.badges}>
            <ProductCoupon product={product} theme={theme} />
            <FreeShippingBadge product={product} />
          </View>
        </View>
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
 * Shared by the panel's width and the heart's `left`, so the heart follows the panel's right edge.
 * With its margin of -32, a card 400 wide has a panel of 176 and a heart that starts at 144.
 * Changing the width in one place only would move the heart off the picture's corner.
 */
const PANEL = '44%';

/**
 * The radius is repeated on `touch` because that is the view that clips the panel to the corners;
 * the card itself does not clip and carries the shadow. `details` takes the width that the panel
 * leaves. `specs` does not grow here, as no neighbouring card has to line up with it.
 */
const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    width: '95%',
    marginBottom: 16,
    borderRadius: 16,
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.14)',
  },
  border: { borderWidth: 1, borderColor: colors.grayLightBorder },
  touch: { flexDirection: 'row', overflow: 'hidden', borderRadius: 16 },
  pressed: { opacity: 0.85 },
  panel: { width: PANEL, justifyContent: 'center', padding: 8, backgroundColor: colors.white },
  badge: { position: 'absolute', top: 8, left: 3, zIndex: 1 },
  badges: { gap: 10 },
  heart: { position: 'absolute', top: 8, left: PANEL, marginLeft: -32 },
  details: { flex: 1, gap: 4, padding: 12 },
  specs: { marginVertical: 6 },
});
