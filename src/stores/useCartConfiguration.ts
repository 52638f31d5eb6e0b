import { useEffect } from 'react';
import { create } from 'zustand';
import { type CartConfiguration, getCartConfiguration } from '@/services/checkout/orderForm';
import { discounted } from '@/utils/prices';

interface CartConfigurationStore {
  /** null until the request has ended, undefined when it returned nothing. */
  cartConfigObj?: CartConfiguration | null;
  fetchCartConfig(record?: CartConfiguration | null): void;
}

export const useCartConfiguration = create<CartConfigurationStore>((set) => ({
  cartConfigObj: null,
  fetchCartConfig: (cartConfigObj) => set({ cartConfigObj }),
}));

let reading: Promise<void> | undefined;

/** Concurrent callers share one request. */
export const readCartConfiguration = (): Promise<void> =>
  (reading ??= getCartConfiguration()
    .then(([first]) => useCartConfiguration.getState().fetchCartConfig(first))
    .finally(() => (reading = undefined)));

/** The Pix price in reais. The shop-wide percentage, even 0, overrides the product's. */
export function getPixDiscount(price: number, fallbackPercent?: number | string): number {
  const shopPercent = useCartConfiguration.getState().cartConfigObj?.discount_pix;
  return discounted(price, Number(shopPercent ?? fallbackPercent));
}

/** `getPixDiscount` as a hook: loads the shop-wide percentage and re-renders when it changes. */
export function usePixDiscount(price: number, fallbackPercent?: number | string): number {
  useCartConfiguration(({ cartConfigObj }) => cartConfigObj?.discount_pix);
  useEffect(() => {
    if (useCartConfiguration.getState().cartConfigObj === null) void readCartConfiguration();
  }, []);
  return getPixDiscount(price, fallbackPercent);
}
