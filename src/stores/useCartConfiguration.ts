import { create } from 'zustand';
import { discounted } from '@/utils/prices';

/** What the admin back end says about every cart; the app reads one field of it. */
export interface CartConfiguration {
  /** The Pix discount of the whole shop, in percent. */
  discount_pix?: number | string | null;
}

interface CartConfigurationStore {
  /** null until the home has asked for it, missing when it got no answer. */
  cartConfigObj?: CartConfiguration | null;
  fetchCartConfig(record?: CartConfiguration | null): void;
}

export const useCartConfiguration = create<CartConfigurationStore>((set) => ({
  cartConfigObj: null,
  fetchCartConfig: (cartConfigObj) => set({ cartConfigObj }),
}));

/** The Pix price in reais. The shop's own percentage, 0 too, wins over the product's. */
export function getPixDiscount(price: number, fallbackPercent?: number | string): number {
  const shopPercent = useCartConfiguration.getState().cartConfigObj?.discount_pix;
  return discounted(price, Number(shopPercent ?? fallbackPercent));
}

/** The same for a price on the screen, which changes with the shop's percentage. */
export function usePixDiscount(price: number, fallbackPercent?: number | string): number {
  useCartConfiguration(({ cartConfigObj }) => cartConfigObj?.discount_pix);
  return getPixDiscount(price, fallbackPercent);
}
