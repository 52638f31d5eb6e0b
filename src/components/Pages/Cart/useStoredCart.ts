import { useCallback, useEffect, useState } from 'react';
import { currentForm, inTurn, openCart } from '@/contexts/Cart/currentCart';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';

/** The phone knows that it has a cart before the platform has told what is in it. */
export function useStoredCart() {
  const cartId = useCartProducts((cart) => cart.cartId);
  const cartItems = useCartProducts((cart) => cart.cartItems);
  const [hasFailed, setHasFailed] = useState(false);
  const isMissing = Boolean(cartId) && !cartItems?.orderFormId;

  const load = useCallback(() => {
    // The app's start may be reading it at this moment.
    inTurn(() => (currentForm().orderFormId ? undefined : openCart())).catch(() =>
      setHasFailed(true),
    );
  }, []);

  useEffect(() => {
    if (isMissing) load();
  }, [isMissing, load]);

  return {
    isComing: isMissing && !hasFailed,
    hasFailed: isMissing && hasFailed,
    retry() {
      setHasFailed(false);
      load();
    },
  };
}
