import { create } from 'zustand';
import type { OrderForm } from '@/services/orderForm';

interface CartStore {
  /** `{}` before there is a cart, undefined after a purchase has emptied it. */
  shoppingCartObj?: OrderForm;
  fetchShoppingCart(orderForm?: OrderForm): void;
}

/** The current order form. Only `contexts/Cart` writes it. */
export const useCart = create<CartStore>((set) => ({
  shoppingCartObj: {},
  fetchShoppingCart: (shoppingCartObj) => set({ shoppingCartObj }),
}));
