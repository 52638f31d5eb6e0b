import { useCallback, useRef } from 'react';
import { useKitlook } from '@/contexts/KitLook/useKitlook';
import { getKitLook, type KitLookItem } from '@/services/kits';

/** The kit offered with the displayed SKU, requested once per SKU. */
export function useKitOffer() {
  const { isKitLook, setKitLook, kitLookData, setKitLookData } = useKitlook();
  const lastSku = useRef<string>(undefined);

  const show = useCallback(
    (items: KitLookItem[]) => {
      setKitLookData(items);
      setKitLook(items.length > 0);
    },
    [setKitLookData, setKitLook],
  );

  const loadKitLook = useCallback(
    async (itemId?: string) => {
      const sku = itemId && String(itemId);
      if (!sku || sku === lastSku.current) return;
      lastSku.current = sku;
      // Clear the previous SKU's kit, so that it cannot be bought with this one.
      show([]);
      const items = await getKitLook(sku).catch(() => undefined);
      if (sku !== lastSku.current) return;
      if (items) show(items);
      // After a failure, request again at the next focus.
      else lastSku.current = undefined;
    },
    [show],
  );

  return { isKitLook, kitLookData, loadKitLook };
}
