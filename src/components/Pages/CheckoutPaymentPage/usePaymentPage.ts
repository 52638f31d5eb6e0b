/*
 * Joins one payment-page store, made at mount, to the cart, the payment context and the screen's
 * focus. Effects push outside changes into it: the installment limit, a restart for the order form
 * on show, and a follow-up of the cart's value once loading has ended.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useStore } from 'zustand';
import { createPaymentPage } from './createPaymentPage';
import { restoreAgreedDelivery } from '@/contexts/Cart/delivery';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { usePaymentContext } from '@/contexts/Payment/paymentState';

/** The page's state and operations. The options follow the cart's price. */
export function usePaymentPage(maxInstallments: number) {
  const [page] = useState(createPaymentPage);
  const state = useStore(page.store);
  const cartItems = useCartProducts((cart) => cart.cartItems);
  const loadingPayment = usePaymentContext((payment) => payment.loadingPayment);
  const isFocused = useIsFocused();
  const orderFormId = cartItems?.orderFormId;
  const shownCart = useRef<string>(undefined);

  useEffect(() => page.limitInstallments(maxInstallments), [page, maxInstallments]);

  useEffect(() => {
    // After a purchase the page stays mounted but unfocused, and must not post to the next cart.
    if (isFocused) shownCart.current = orderFormId;
    // The ref keeps the last order form seen in focus. If the cart moves from A to B while
    // unfocused, the ref still holds A and nothing restarts.
    if (!orderFormId || orderFormId !== shownCart.current) return;
    page.startAgain();
    if (!isFocused) return;
    void restoreAgreedDelivery();
    void page.applyIncomingCoupon();
  }, [page, isFocused, orderFormId]);

  useEffect(() => {
    // `value` is a dependency so that a changed cart total runs this again.
    if (isFocused && !loadingPayment) void page.followCart();
  }, [page, isFocused, loadingPayment, cartItems?.value]);

  return { ...state, ...page, setState: page.store.setState };
}

export type PaymentPage = ReturnType<typeof usePaymentPage>;
