/*
 * Defines the two product cards of the AI rows, a narrow one without a price and a wide one with
 * prices. Both fill the same showcase card with a picture, names and specs, and both are exported
 * through a card boundary and memo. They therefore render again only when a prop changes, so
 * callers should pass stable product objects.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { DiscountTag } from '../../ProductCard/DiscountTag';
import { ImageProduct } from '../../ProductCard/ImageProduct';
import { PriceBlock } from '../../ProductCard/PriceBlock';
import { ProductNames } from '../../ProductCard/ProductNames';
import { withCardBoundary } from '../../ProductCard/withCardBoundary';
import { ProductSpecs } from '../../ProductSpecs';
import { ShowcaseCard, ShowcaseCardBadges } from '../ShowcaseCard';
import { Picture } from '@/components/Shared/Picture';
import type { CatalogProduct } from '@/services/catalogue/products';
import { fontSizes, lengths } from '@/theme/sizes';

interface Props {
  product: CatalogProduct;
  theme?: string;
}

/**
 * The skeleton of the narrow row uses this width too, so that placeholders and cards match.
 */
export const NARROW_CARD_WIDTH = lengths[130];

/** A narrow card without a price. */
export const ProductCardItem = memo(withCardBoundary(Narrow));

/** The carousel's wide card, with prices. */
export const SuggestionCard = memo(withCardBoundary(Wide));

/**
 * A function declaration is hoisted, which lets the exports above wrap it before this point. The
 * image's own badges are switched off, and the discount tag is laid out beside it here.
 */
function Narrow(props: Props) {
  return (
    <ShowcaseCard
      {...props}
      padding={8}
      style={styles.narrow}
      picture={
        <View style={styles.narrowPicture}>
          <ImageProduct product={props.product} size={100} showBadges={false} />
          <DiscountTag product={props.product} inset={8} />
        </View>
      }
    >
      <ProductNames {...props} isCut size={fontSizes.smallText} />
      <ProductSpecs {...props} compact />
    </ShowcaseCard>
  );
}

/**
 * The width is split off, so that the components below receive only the product and the theme. The
 * carousel derives its scroll step from the same width.
 */
function Wide({ width, ...props }: Props & { width: number }) {
  // The first image of the first item. It is undefined when the product has no items or no images.
  const uri = props.product.items[0]?.images?.[0]?.imageUrl;
  return (
    <ShowcaseCard
      {...props}
      padding={12}
      style={[styles.wide, { width }]}
      picture={
        <View style={styles.widePicture}>
          <Picture uri={uri} width={132} height={132} />
          <DiscountTag product={props.product} inset={12} />
        </View>
      }
    >
      <ShowcaseCardBadges {...props} />
      <ProductNames {...props} isCut size={fontSizes.subtitle} />
      <View style={styles.specs}>
        <ProductSpecs {...props} compact />
      </View>
      <PriceBlock {...props} showcase="ai" />
    </ShowcaseCard>
  );
}

/**
 * In the wide card the specs grow into any spare height, so the price block stays below them at
 * the end of the card.
 */
const styles = StyleSheet.create({
  narrow: {
    width: NARROW_CARD_WIDTH,
    borderRadius: 16,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.14)',
  },
  narrowPicture: { paddingTop: 32, paddingBottom: 4 },
  wide: { borderRadius: 20 },
  widePicture: { alignItems: 'center', paddingVertical: 12 },
  specs: { flexGrow: 1, marginVertical: 4 },
});
