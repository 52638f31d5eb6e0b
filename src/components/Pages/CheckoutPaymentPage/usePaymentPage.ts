import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useStore } from 'zustand';
import { createPaymentPage } from './createPaymentPage';
import { agreeToCurrentDelivery } from '@/contexts/Cart/delivery';
import { addQuantityOptionsPayment } from '@/contexts/Cart/payments';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { usePaymentContext } from '@/contexts/Payment/paymentState';
import { clock } from '@/utils/clock';

const TYPING_PAUSE_MS = 500;

/** The page's state, kept in sync with the cart and the selected payment. */
export function usePaymentPage() {
  const [page] = useState(createPaymentPage);
  const state = useStore(page.store);
  const cartItems = useCartProducts((cart) => cart.cartItems);
  const selectedType = useCartProducts((cart) => cart.selectedType);
  const paymentMethods = useCartProducts((cart) => cart.paymentMethods);
  const giftCard = useCartProducts((cart) => cart.giftCard);
  const loadingPayment = usePaymentContext((payment) => payment.loadingPayment);
  const isFocused = useIsFocused();
  const orderFormId = cartItems?.orderFormId;
  const shownCart = useRef<string>(undefined);

  useEffect(() => {
    // After a purchase the page stays mounted but unfocused, and must not post to the next cart.
    if (isFocused) shownCart.current = orderFormId;
    if (!orderFormId || orderFormId !== shownCart.current) return;
    page.startAgain();
    if (!isFocused) return;
    agreeToCurrentDelivery();
    void page.applyIncomingCoupon();
  }, [page, isFocused, orderFormId]);

  useEffect(() => {
    if (selectedType.group) addQuantityOptionsPayment(1);
  }, [selectedType.group]);

  useEffect(() => {
    // Debounce while a card is being typed.
    const isTyped = paymentMethods[0]?.fields !== undefined;
    if (!isTyped) return void page.addAttachmentsPaymentData();
    return clock.after(TYPING_PAUSE_MS, page.addAttachmentsPaymentData);
  }, [page, paymentMethods, giftCard]);

  // Without the pause: another number of installments may cost more, and the button must wait for it.
  const installments = paymentMethods[0]?.installments;
  useEffect(() => void page.addAttachmentsPaymentData(), [page, installments]);

  useEffect(() => {
    if (isFocused && !loadingPayment) void page.followCart();
  }, [page, isFocused, loadingPayment, cartItems?.value]);

  return { ...state, ...page, setState: page.store.setState };
}

export type PaymentPage = ReturnType<typeof usePaymentPage>;
