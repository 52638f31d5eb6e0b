import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useIsPainted } from './useIsPainted';
import { useRatingStars } from './useRatingStars';
import { EVENT_VIEW_PRODUCT, trackEvent } from '@/analytics/attributionBridge';
import { useHistory } from '@/contexts/History/HistoryProvider';
import { useKitlook } from '@/contexts/KitLook/useKitlook';
import { useShareOption } from '@/contexts/ShareOption/ShareOptionProvider';
import { offerOf } from '@/services/catalogue/products';
import { useLoad } from '@/stores/useLoad';
import { useProduct } from '@/stores/useProduct';
import { afterPaint } from '@/utils/afterPaint';

/** Loads one product and the data around it. The caller is remounted for another product. */
export function useProductDetails(productId: string) {
  const product = useProduct(({ productMap }) => productMap[productId]);
  const [wasKnown] = useState(Boolean(product?.productId));
  const isPainted = useIsPainted();
  const { kitLookData, isKitLook } = useKitlook(
    isPainted ? product?.items?.[0]?.itemId : undefined,
  );
  const ratingStars = useRatingStars(product);
  const { setOptionShare } = useShareOption();
  const saveInList = useHistory((history) => history.saveInList);

  // A cached product is painted first and then refreshed, because its price may have changed.
  const { isLoading, reload } = useLoad(
    (isPainted || !wasKnown) && (() => useProduct.getState().fetchProduct(productId)),
    [productId],
    {
      onSuccess() {
        const loaded = useProduct.getState().productMap[productId];
        if (!loaded) return;
        const price = offerOf(loaded).ListPrice;
        trackEvent(EVENT_VIEW_PRODUCT, { name: loaded.productName, price });
      },
    },
  );

  useFocusEffect(
    useCallback(
      () =>
        afterPaint(() => {
          if (!product?.productId) return;
          const { linkText, productName: data } = product;
          setOptionShare({ linkText, ...product });
          // A failure only leaves the product out of the viewing history.
          saveInList({ productId: product.productId, data }).catch(() => {});
        }),
      [product, setOptionShare, saveInList],
    ),
  );

  return {
    /** Undefined for an unknown product; an empty record after a failure. */
    product,
    /** A refresh of a cached product doesn't count. */
    isLoading: isLoading && !wasKnown,
    retry: reload,
    /** The record was cached, so the page does not fade in. */
    wasKnown,
    ratingStars,
    isKitLook,
    kitLookData,
  };
}
