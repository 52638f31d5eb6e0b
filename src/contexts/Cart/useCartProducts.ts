import { useSyncExternalStore } from 'react';
import { useShallow } from 'zustand/react/shallow';
import { useCartState, type CartState } from './cartState';
import type { OrderForm } from '@/services/orderForm';
import { useCart } from '@/stores/useCart';

export interface CartProducts extends CartState {
  /** `{}` before there is a cart, undefined after a purchase has emptied it. */
  cartItems?: OrderForm;
}

function subscribe(listener: () => void): () => void {
  const subscriptions = [useCartState.subscribe(listener), useCart.subscribe(listener)];
  return () => subscriptions.forEach((unsubscribe) => unsubscribe());
}

/**
 * Selects from the order form and the state kept beside it. The result is compared shallowly, so a
 * selector may return a new object. Operations are plain functions: import them from their files.
 */
export function useCartProducts<Selected>(selector: (cart: CartProducts) => Selected): Selected {
  const select = useShallow(selector);
  return useSyncExternalStore(subscribe, () =>
    select({ ...useCartState.getState(), cartItems: useCart.getState().shoppingCartObj }),
  );
}
