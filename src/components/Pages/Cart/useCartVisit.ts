import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { hasPaymentDiscount } from './cartLines';
import { checkCartAccess } from '@/contexts/Cart/guestCart';
import { resolveDoubt, updateCart } from '@/contexts/Cart/currentCart';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { refetchAllAddresses } from '@/contexts/Login/addresses';
import { postPaymentData } from '@/services/checkout/paymentData';
import { sendLog } from '@/services/admin/sendLog';
import { clock } from '@/utils/clock';

/** The length of the screen transition. A shorter visit runs none of the focus steps. */
const TRANSITION_MS = 350;

/** Runs the cart's checks each time the screen gains focus. */
export function useCartVisit(): void {
  const cartItems = useCartProducts((cart) => cart.cartItems);
  const isLoadingCart = useCartProducts((cart) => cart.isLoadingCart);
  const isLoadingPaymentData = useCartProducts((cart) => cart.isLoadingPaymentData);
  /** The number of the current visit; 0 while the screen is not focused. */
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

  // Remove a payment left by the payment page, so that its discount is not shown in the cart.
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
