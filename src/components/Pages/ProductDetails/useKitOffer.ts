import { useCallback, useRef } from 'react';
import { useKitlook } from '@/contexts/KitLook/useKitlook';
import { getKitLook, type KitLookItem } from '@/services/kits';

/** What is offered together with the SKU on display. Each SKU is asked for once. */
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
      // Nobody may buy the former SKU's kit with this one.
      show([]);
      const items = await getKitLook(sku).catch(() => undefined);
      if (sku !== lastSku.current) return;
      if (items) show(items);
      // Asked again when the page is next looked at.
      else lastSku.current = undefined;
    },
    [show],
  );

  return { isKitLook, kitLookData, loadKitLook };
}
