import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { lostGiftsMessage } from '@/contexts/Cart/goods';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { showSnackbar } from '@/platform/snackbar';
import type { OrderForm } from '@/services/checkout/orderForm';

/** Says when a free gift has run out: the platform just takes it off the cart. */
export function useLostGifts(): void {
  const cartItems = useCartProducts((cart) => cart.cartItems);
  const isFocused = useIsFocused();
  const seen = useRef<OrderForm>(undefined);

  useEffect(() => {
    const message = isFocused && lostGiftsMessage(seen.current ?? {}, cartItems ?? {});
    if (message) showSnackbar({ text: message });
    seen.current = cartItems;
  }, [cartItems, isFocused]);
}
