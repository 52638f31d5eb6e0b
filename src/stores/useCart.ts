import { create } from 'zustand';
import type { OrderForm } from '@/services/orderForm';

interface CartStore {
  /** Empty before there is a cart, missing after a purchase has emptied it. */
  shoppingCartObj?: OrderForm;
  fetchShoppingCart(orderForm?: OrderForm): void;
}

/** The current cart. Only the cart's context writes it. */
export const useCart = create<CartStore>((set) => ({
  shoppingCartObj: {},
  fetchShoppingCart: (shoppingCartObj) => set({ shoppingCartObj }),
}));
