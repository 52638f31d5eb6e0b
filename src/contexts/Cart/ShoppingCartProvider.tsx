import { useEffect, type ReactNode } from 'react';
import { startCart } from './currentCart';
import { followCart } from './warranties';
import { useCart } from '@/stores/useCart';

/** Loads this device's stored cart and keeps its warranties in step with it. */
export function ShoppingCartProvider({ children }: { children: ReactNode }) {
  useEffect(() => {
    const unsubscribe = useCart.subscribe((next, previous) =>
      followCart(next.shoppingCartObj, previous.shoppingCartObj),
    );
    void startCart();
    return unsubscribe;
  }, []);

  return children;
}
