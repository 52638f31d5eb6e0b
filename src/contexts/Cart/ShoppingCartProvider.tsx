import { useEffect, type ReactNode } from 'react';
import { useLoginSession } from '../Login/loginSession';
import { noPayment, useCartState } from './cartState';
import { startCart } from './currentCart';
import { followCart } from './warranties';
import { useCart } from '@/stores/useCart';

/** Loads this device's stored cart and keeps its warranties in step with it. */
export function ShoppingCartProvider({ children }: { children: ReactNode }) {
  useEffect(() => {
    const unsubscribe = useCart.subscribe(followCart);
    void startCart();
    return unsubscribe;
  }, []);

  // The next customer must not pay with the former one's card or voucher.
  const isLogged = useLoginSession(({ userData }) => userData !== '');
  useEffect(() => {
    if (!isLogged) useCartState.setState({ ...noPayment, giftCard: [] });
  }, [isLogged]);

  return children;
}
