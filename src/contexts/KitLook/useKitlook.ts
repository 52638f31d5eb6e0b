import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { getKitLook, type KitLookItem } from '@/services/catalogue/kits';
import { useLoad } from '@/stores/useLoad';

/** A kit discount in the cart. The parameter lists the kit's SKU ids, separated by commas. */
export interface ComboBenefit {
  matchedParameters?: { 'combo@Marketing'?: string };
}

/** Whether a cart line belongs to a kit. A combo lists the discounted SKU last. */
export function isKitMember(
  benefits: readonly ComboBenefit[] | undefined,
  item: { id?: string | number },
): boolean {
  return (benefits ?? []).some(({ matchedParameters }) => {
    const last = matchedParameters?.['combo@Marketing']?.split(',').at(-1)?.trim();
    return Boolean(last) && Number(last) === Number(item.id);
  });
}

const NO_KIT: KitLookItem[] = [];

/** The products offered as a kit with the SKU on display. */
export function useKitlook(skuId?: string) {
  const hasFailed = useRef(false);
  const { data: kitLookData = NO_KIT, reload } = useLoad(
    skuId ? () => getKitLook(skuId) : null,
    [skuId],
    { onError: () => void (hasFailed.current = true) },
  );

  // A failed request leaves the kit out, and is repeated when the customer returns to the screen.
  useFocusEffect(
    useCallback(() => {
      if (hasFailed.current) void reload();
      hasFailed.current = false;
    }, [reload]),
  );

  return { isKitLook: kitLookData.length > 0, kitLookData };
}
