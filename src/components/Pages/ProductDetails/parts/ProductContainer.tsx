/*
 * Lays out the body of the product page and puts its blocks in error boundaries, so that a throw
 * while one renders leaves the others on screen. The header, badge and gallery come first; the
 * rest waits until useIsPainted returns true. Highlights are read once here and handed to the
 * header, badge, gallery and buy box. The buy box and the lower sections share one kit selection
 * ref, and the gallery controls whether the augmented reality button is hidden.
 */
import { type ComponentProps, memo, type ReactNode, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { createKitSelectionHandle } from '../kitSelection';
import { useHighlights } from '../useHighlights';
import { useIsPainted } from '../useIsPainted';
import type { RatingStars } from '../useRatingStars';
import { AugmentedRealityButton } from './AugmentedRealityButton';
import { BadgeProduct } from './BadgeProduct';
import { BuyBox } from './BuyBox';
import { CarouselProducts } from './gallery/CarouselProducts';
import { ProductBlock } from './ProductBlock';
import { ProductHeader } from './ProductHeader';
import { ProductResumeItems } from './ProductResumeItems';
import { ResumedDescription } from './ResumedDescription';
import { ShippingInput } from './ShippingInput';
import { UnavailableBox } from './UnavailableBox';
import { useBadges } from '@/contexts/Badges/BadgesProvider';
import type { KitLookItem } from '@/services/catalogue/kits';
import { type CatalogProduct, offerOf } from '@/services/catalogue/products';
import { colors } from '@/theme/colors';

/**
 * The component is memoised with a shallow comparison, so a render is skipped only if the caller
 * keeps ratingStars, kitLookData and both callbacks identical between renders.
 */
interface Props {
  product: CatalogProduct;
  ratingStars: RatingStars;
  isKitLook: boolean;
  kitLookData: readonly KitLookItem[];
  /** Receives the offset of the details list, past which the price bar is shown. */
  setSectionY(y: number): void;
  /** Loads the product again. */
  onRetry(): void;
}

/** The body of the product page, with one error boundary per block. */
export const ProductContainer = memo(function ProductContainer(props: Props) {
  // The offset given to setSectionY is relative to the body view, because onLayout measures from
  // the parent. What the page shows above this component is not included.
  const { product, ratingStars, isKitLook, kitLookData, setSectionY, onRetry } = props;
  // The ref keeps the handle from the first render, and handles created by later renders are
  // dropped. Changing what is inside it does not render this component again.
  const kitSelection = useRef(createKitSelectionHandle());
  // Set by the gallery through setShowRAButton. False reaches the button as isHidden, so the
  // button stays mounted.
  const [isArAllowed, setIsArAllowed] = useState(true);
  const isPainted = useIsPainted();
  const highlights = useHighlights(product);

  // The page works with the first SKU only. The list can be missing or empty; then the gallery
  // gets no images or videos, the unavailable box gets no id and the shipping form is left out.
  const sku = product.items?.[0];
  const badge = highlights.find(({ badgeActive }) => badgeActive);
  // Without a picture there is no room for what lies over the gallery.
  const hasGallery = [sku?.images, sku?.Videos].some((entries) => entries?.length);
  // Passes no onRetry, so a block that fails disappears. The buy box is wrapped separately because
  // it offers the retry. This has to stay a plain function: a component defined here would be a
  // new type on each render and would remount its children, losing their state.
  const block = (name: string, content: ReactNode) => (
    <ProductBlock name={name} product={product}>
      {content}
    </ProductBlock>
  );
  return (
    <View style={styles.body}>
      {block(
        'Header',
        <ProductHeader product={product} highlightsCollection={highlights} {...ratingStars} />,
      )}
      <View>
        {badge && hasGallery && block('Badge', <BadgeProduct highlight={badge} />)}
        {block(
          'Gallery',
          <Gallery
            productInfo={product}
            highlightsCollection={highlights}
            setShowRAButton={setIsArAllowed}
            isPainted={isPainted}
          />,
        )}
        {isPainted &&
          hasGallery &&
          block(
            'AugmentedReality',
            <AugmentedRealityButton productId={product.productId} isHidden={!isArAllowed} />,
          )}
      </View>
      {isPainted && (
        <>
          {block('Gift', <Gift product={product} />)}
          <ProductBlock name="BuyBox" product={product} onRetry={onRetry}>
            {offerOf(product).IsAvailable ? (
              <BuyBox
                product={product}
                highlights={highlights}
                isKitLook={isKitLook}
                kitSelection={kitSelection}
              />
            ) : (
              <UnavailableBox skuId={sku?.itemId} />
            )}
          </ProductBlock>
          <View onLayout={({ nativeEvent }) => setSectionY(nativeEvent.layout.y)}>
            {block('Details', <ResumedDescription product={product} />)}
          </View>
          {sku && block('Shipping', <ShippingInput productId={sku.itemId} />)}
          {block(
            'LowerSections',
            <ProductResumeItems
              productInfo={product}
              isKitLook={isKitLook}
              kitLookData={kitLookData}
              kitSelectionRef={kitSelection}
              {...ratingStars}
            />,
          )}
        </>
      )}
    </View>
  );
});

// Gallery and Gift are components so that they read the record inside their error boundaries.
function Gallery(props: ComponentProps<typeof CarouselProducts>) {
  const sku = props.productInfo.items?.[0];
  // Keeps the same array while the SKU object is the same, for instance when isPainted changes. A
  // SKU without images gives undefined, not an empty list.
  const images = useMemo(() => sku?.images?.map(({ imageUrl: url }) => ({ url })), [sku]);
  return <CarouselProducts {...props} images={images} videos={sku?.Videos} />;
}

function Gift({ product }: { product: CatalogProduct }) {
  const { hasBadge } = useBadges();
  return (
    <View style={styles.gift}>
      {hasBadge(product.productId, product.productClusters, 20, 0, 0)}
    </View>
  );
}

const styles = StyleSheet.create({
  body: { backgroundColor: colors.white },
  gift: { flexDirection: 'row' },
});
