import { memo, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { createKitSelectionHandle } from '../kitSelection';
import { useHighlights } from '../useHighlights';
import { useIsRestDue } from '../useIsRestDue';
import type { RatingStars } from '../useRatingStars';
import { AugmentedRealityButton } from './AugmentedRealityButton';
import { BadgeProduct } from './BadgeProduct';
import { BuyBox } from './BuyBox';
import { CarouselProducts } from './gallery/CarouselProducts';
import { ProductHeader } from './ProductHeader';
import { ProductResumeItems } from './ProductResumeItems';
import { ResumedDescription } from './ResumedDescription';
import { ShippingInput } from './ShippingInput';
import { UnavailableBox } from './UnavailableBox';
import { useBadges } from '@/contexts/Badges/BadgesProvider';
import type { KitLookItem } from '@/services/kits';
import { type CatalogProduct, offerOf } from '@/services/products';
import { colors } from '@/theme/colors';

interface Props {
  product: CatalogProduct;
  ratingStars: RatingStars;
  isKitLook: boolean;
  kitLookData: readonly KitLookItem[];
  /** Told where the details begin: from there on the price bar is shown. */
  setSectionY(y: number): void;
}

/** The product from its name down to its kit. */
export const ProductContainer = memo(function ProductContainer(props: Props) {
  const { product, ratingStars, isKitLook, kitLookData, setSectionY } = props;
  const kitSelection = useRef(createKitSelectionHandle());
  const [isArAllowed, setIsArAllowed] = useState(true);
  const isRestDue = useIsRestDue();
  const highlights = useHighlights(product);
  const { hasBadge } = useBadges();

  const [sku] = product.items ?? [];
  const images = useMemo(() => sku?.images?.map(({ imageUrl: url }) => ({ url })), [sku]);
  const badge = highlights.find(({ badgeActive }) => badgeActive);
  return (
    <View style={styles.body}>
      <ProductHeader product={product} highlightsCollection={highlights} {...ratingStars} />
      <View>
        {badge && <BadgeProduct highlight={badge} />}
        <CarouselProducts
          images={images}
          videos={sku?.Videos}
          productInfo={product}
          highlightsCollection={highlights}
          setShowRAButton={setIsArAllowed}
          isWhole={isRestDue}
        />
        {isRestDue && isArAllowed && <AugmentedRealityButton productId={product.productId} />}
      </View>
      {isRestDue && (
        <>
          <View style={styles.gift}>
            {hasBadge(product.productId, product.productClusters, 20, 0, 0)}
          </View>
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
          <View onLayout={({ nativeEvent }) => setSectionY(nativeEvent.layout.y)}>
            <ResumedDescription product={product} />
          </View>
          {sku && <ShippingInput productId={sku.itemId} />}
          <ProductResumeItems
            productInfo={product}
            isKitLook={isKitLook}
            kitLookData={kitLookData}
            kitSelectionRef={kitSelection}
            {...ratingStars}
          />
        </>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  body: { backgroundColor: colors.white },
  gift: { flexDirection: 'row' },
});
