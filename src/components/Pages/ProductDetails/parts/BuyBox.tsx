/*
 * Stacks a product's purchase area and decides which optional parts appear in it. The product's
 * clusters feed two lookups: their ids pick a coupon from the shared store, and their names give
 * the cashback percentage. The kit selection is only passed on to the buy buttons.
 */
import { type RefObject, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { cashbackPercent } from '../cashbackPercent';
import type { KitSelectionHandle } from '../kitSelection';
import { BuyButtons } from './BuyButtons';
import { Cashback } from './Cashback';
import { CouponCopy } from './CouponCopy';
import { ProductPrice } from './ProductPrice';
import { Stamps } from './Stamps';
import type { CollectionHighlight } from '@/services/catalogue/highlights';
import type { CatalogProduct } from '@/services/catalogue/products';
import { useCouponStore } from '@/stores/useCouponStore';

interface Props {
  product: CatalogProduct;
  highlights: readonly CollectionHighlight[];
  isKitLook: boolean;
  kitSelection: RefObject<KitSelectionHandle>;
}

/** Stamps, price, coupon, buy buttons and cashback. */
export function BuyBox({ product, highlights, isKitLook, kitSelection }: Props) {
  // Using the store hook here redraws the box when the coupons arrive, so a coupon can appear
  // after the first draw.
  const { findFirstActiveByCollectionIds } = useCouponStore();
  // The home loads them too, but a product's address can open the cart's tab alone.
  useEffect(() => {
    // getState reads the store once at mount without subscribing, so the effect needs no
    // dependencies. A list that is already filled is not requested again.
    const { coupons, fetchCoupons } = useCouponStore.getState();
    if (!coupons.length) fetchCoupons();
  }, []);
  const { productClusters = {} } = product;
  // Object keys are strings, so the ids are converted for the lookup: { '137': 'x' } gives [137].
  const coupon = findFirstActiveByCollectionIds(Object.keys(productClusters).map(Number));
  const cashback = cashbackPercent(productClusters);
  return (
    <View style={styles.box}>
      <Stamps highlight={highlights} />
      <ProductPrice product={product} />
      {coupon && <CouponCopy couponName={coupon.name ?? ''} />}
      <View style={styles.buttons}>
        <BuyButtons product={product} isKitLook={isKitLook} kitSelection={kitSelection} />
      </View>
      {cashback > 0 && <Cashback percent={cashback} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { marginTop: 24, paddingHorizontal: 20 },
  buttons: { marginTop: 24 },
});
