import { useEffect } from 'react';
import { create } from 'zustand';
import { getCartConfiguration } from '@/services/orderForm';
import { discounted } from '@/utils/prices';

/** What the admin back end says about every cart; the app reads one field of it. */
export interface CartConfiguration {
  /** The Pix discount of the whole shop, in percent. */
  discount_pix?: number | string | null;
}

interface CartConfigurationStore {
  /** null until it has been asked for, missing when there was no answer. */
  cartConfigObj?: CartConfiguration | null;
  fetchCartConfig(record?: CartConfiguration | null): void;
}

export const useCartConfiguration = create<CartConfigurationStore>((set) => ({
  cartConfigObj: null,
  fetchCartConfig: (cartConfigObj) => set({ cartConfigObj }),
}));

let reading: Promise<void> | undefined;

/** Those who ask while it is on its way wait for the same answer. */
export const readCartConfiguration = (): Promise<void> =>
  (reading ??= getCartConfiguration()
    .then(([first]) => useCartConfiguration.getState().fetchCartConfig(first))
    .finally(() => (reading = undefined)));

/** The Pix price in reais. The shop's own percentage, 0 too, wins over the product's. */
export function getPixDiscount(price: number, fallbackPercent?: number | string): number {
  const shopPercent = useCartConfiguration.getState().cartConfigObj?.discount_pix;
  return discounted(price, Number(shopPercent ?? fallbackPercent));
}

/** The same for a price on the screen, which asks for the shop's percentage and changes with it. */
export function usePixDiscount(price: number, fallbackPercent?: number | string): number {
  useCartConfiguration(({ cartConfigObj }) => cartConfigObj?.discount_pix);
  useEffect(() => {
    if (useCartConfiguration.getState().cartConfigObj === null) void readCartConfiguration();
  }, []);
  return getPixDiscount(price, fallbackPercent);
}
