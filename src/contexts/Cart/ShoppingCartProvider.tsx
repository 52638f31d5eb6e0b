import { useEffect, type ReactNode } from 'react';
import { startCart } from './currentCart';
import { useCartProducts } from './useCartProducts';
import { followCart } from './warranties';

/** Loads this device's stored cart and keeps its warranties in step with it. */
export function ShoppingCartProvider({ children }: { children: ReactNode }) {
  useEffect(() => {
    const unsubscribe = useCartProducts.subscribe((next, previous) => {
      if (next.cartItems !== previous.cartItems) followCart(next.cartItems, previous.cartItems);
    });
    void startCart();
    return unsubscribe;
  }, []);

  return children;
}
