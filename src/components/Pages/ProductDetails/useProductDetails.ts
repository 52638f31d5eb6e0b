import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { useKitOffer } from './useKitOffer';
import { useRatingStars } from './useRatingStars';
import { EVENT_VIEW_PRODUCT, trackEvent } from '@/analytics/attributionBridge';
import { useHistory } from '@/contexts/History/HistoryProvider';
import { useShareOption } from '@/contexts/ShareOption/ShareOptionProvider';
import { offerOf } from '@/services/products';
import { useProduct } from '@/stores/useProduct';
import { afterPaint } from '@/utils/afterPaint';

/**
 * One product, from its id to everything that its page shows. The page is built anew for another
 * product, so nothing here outlives it: what still comes for the former one finds nobody.
 */
export function useProductDetails(productId: string) {
  const product = useProduct(({ productMap }) => productMap[productId]);
  const [wasKnown] = useState(Boolean(product?.productId));
  const [isLoaded, setIsLoaded] = useState(wasKnown);
  const { kitLookData, isKitLook, loadKitLook } = useKitOffer();
  const ratingStars = useRatingStars(product);
  const { setOptionShare } = useShareOption();
  const saveInList = useHistory((history) => history.saveInList);

  const load = useCallback(() => {
    let isShown = true;
    useProduct
      .getState()
      .fetchProduct(productId)
      .then(() => {
        if (!isShown) return;
        const loaded = useProduct.getState().productMap[productId];
        if (loaded) {
          const seen = { name: loaded.productName, price: offerOf(loaded).ListPrice };
          trackEvent(EVENT_VIEW_PRODUCT, loaded.productId ? seen : {});
        }
        setIsLoaded(true);
      });
    return () => {
      isShown = false;
    };
  }, [productId]);

  // A known product is on the screen first and then loaded too: its price may have changed since.
  useEffect(() => (wasKnown ? afterPaint(load) : load()), [wasKnown, load]);

  useFocusEffect(
    useCallback(
      () =>
        afterPaint(() => {
          if (!product?.productId) return;
          const { linkText, productName: data } = product;
          loadKitLook(product.items?.[0]?.itemId);
          setOptionShare({ linkText, ...product });
          // A product that isn't remembered is missing from the last viewed ones, no more.
          saveInList({ productId: product.productId, data }).catch(() => {});
        }),
      [product, loadKitLook, setOptionShare, saveInList],
    ),
  );

  return {
    /** Missing while it loads, and for ever when the shop has no such product; empty after a failure. */
    product: isLoaded ? product : undefined,
    retry() {
      setIsLoaded(false);
      load();
    },
    /** It was there at once, so it needn't fade in. */
    wasKnown,
    ratingStars,
    isKitLook,
    kitLookData,
  };
}
