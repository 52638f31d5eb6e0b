import { useCallback, useState } from 'react';
import type { KitLookItem } from '@/services/kits';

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

/** A product's kit offer, and whether a cart line belongs to a kit. The state is per caller. */
export function useKitlook() {
  const [isKitLook, setKitLook] = useState(false);
  const [kitLookData, setKitLookData] = useState<KitLookItem[]>([]);
  const [isKit, setIsProductKitLook] = useState(false);

  const checkKitLook = useCallback(
    async (benefits: readonly ComboBenefit[] | undefined, item: { id?: string | number }) => {
      const isMember = isKitMember(benefits, item);
      setIsProductKitLook(isMember);
      return isMember;
    },
    [],
  );

  return {
    isKitLook,
    setKitLook,
    kitLookData,
    setKitLookData,
    isKit,
    setIsProductKitLook,
    checkKitLook,
  };
}
