import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { hasPaymentDiscount } from './cartLines';
import { checkCartAccess } from '@/contexts/Cart/guestCart';
import { resolveDoubt, updateCart } from '@/contexts/Cart/currentCart';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { refetchAllAddresses } from '@/contexts/Login/addresses';
import { postPaymentData } from '@/services/paymentData';
import { sendLog } from '@/services/sendLog';
import { clock } from '@/utils/clock';

/** By then the screen has come in, and whoever only passes by has left again. */
const TRANSITION_MS = 350;

/** What the cart does each time it comes to the front. */
export function useCartVisit(): void {
  const cartItems = useCartProducts((cart) => cart.cartItems);
  const isLoadingCart = useCartProducts((cart) => cart.isLoadingCart);
  const isLoadingPaymentData = useCartProducts((cart) => cart.isLoadingPaymentData);
  /** 0 while the cart is not in front. */
  const [visit, setVisit] = useState(0);
  const visits = useRef(0);
  const resetVisit = useRef(0);

  useFocusEffect(
    useCallback(() => {
      const cancel = clock.after(TRANSITION_MS, () => setVisit(++visits.current));
      return () => {
        cancel();
        setVisit(0);
      };
    }, []),
  );

  useEffect(() => {
    if (!visit) return;
    resolveDoubt().catch(() => undefined);
    void checkCartAccess();
    void refetchAllAddresses();
  }, [visit]);

  // The payment page may have left a payment on the cart, whose discount is none of the cart's.
  const orderFormId = cartItems?.orderFormId;
  const isReady = Boolean(orderFormId) && !isLoadingCart && !isLoadingPaymentData;
  const mustReset = isReady && hasPaymentDiscount(cartItems!);
  useEffect(() => {
    if (!visit || !mustReset || resetVisit.current === visit) return;
    resetVisit.current = visit;
    postPaymentData(orderFormId!, [])
      .then(() => updateCart(orderFormId))
      .catch((error) => sendLog(error, 'Retira Attachments no carrinho APP'));
  }, [visit, mustReset, orderFormId]);
}
