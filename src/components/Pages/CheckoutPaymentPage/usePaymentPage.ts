import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useStore } from 'zustand';
import { createPaymentPage } from './createPaymentPage';
import { addQuantityOptionsPayment } from '@/contexts/Cart/payments';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { usePaymentContext } from '@/contexts/Payment/PaymentProvider';

const TYPING_PAUSE_MS = 500;

/** What the page knows, kept in step with the cart and with what the shopper chooses in it. */
export function usePaymentPage() {
  const [page] = useState(createPaymentPage);
  const state = useStore(page.store);
  const cartItems = useCartProducts((cart) => cart.cartItems);
  const selectedType = useCartProducts((cart) => cart.selectedType);
  const paymentMethods = useCartProducts((cart) => cart.paymentMethods);
  const giftCard = useCartProducts((cart) => cart.giftCard);
  const { loadingPayment } = usePaymentContext();
  const isFocused = useIsFocused();
  const orderFormId = cartItems?.orderFormId;
  const shownCart = useRef<string>(undefined);

  useEffect(() => {
    // After a purchase the page stays behind the others: the next cart is not yet its business.
    if (isFocused) shownCart.current = orderFormId;
    if (!orderFormId || orderFormId !== shownCart.current) return;
    page.startAgain();
    if (isFocused) void page.applyIncomingCoupon();
  }, [page, isFocused, orderFormId]);

  useEffect(() => {
    if (selectedType.group) addQuantityOptionsPayment(1);
  }, [selectedType.group]);

  useEffect(() => {
    // A card is told when it has been typed, not letter by letter.
    const isTyped = paymentMethods[0]?.fields !== undefined;
    if (!isTyped) return void page.addAttachmentsPaymentData();
    const timer = setTimeout(page.addAttachmentsPaymentData, TYPING_PAUSE_MS);
    return () => clearTimeout(timer);
  }, [page, paymentMethods, giftCard]);

  useEffect(() => {
    if (isFocused && !loadingPayment) void page.followCart();
  }, [page, isFocused, loadingPayment, cartItems?.value]);

  return { ...state, ...page, setState: page.store.setState };
}

export type PaymentPage = ReturnType<typeof usePaymentPage>;
