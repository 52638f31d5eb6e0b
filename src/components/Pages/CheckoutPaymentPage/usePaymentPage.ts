import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useStore } from 'zustand';
import { createPaymentPage } from './createPaymentPage';
import { useCartProducts } from '@/contexts/Cart/ShoppingCartProvider';

const TYPING_PAUSE_MS = 500;

/** What the page knows, kept in step with the cart and with what the shopper chooses in it. */
export function usePaymentPage() {
  const [page] = useState(createPaymentPage);
  const state = useStore(page.store);
  const { cartItems, selectedType, paymentMethods, giftCard, addQuantityOptionsPayment } =
    useCartProducts();
  const isFocused = useIsFocused();
  const orderFormId = cartItems?.orderFormId;

  useEffect(() => {
    if (!orderFormId) return;
    page.startAgain();
    if (isFocused) void page.applyIncomingCoupon();
  }, [page, isFocused, orderFormId]);

  useEffect(() => {
    if (selectedType.group) addQuantityOptionsPayment(1);
  }, [selectedType.group, addQuantityOptionsPayment]);

  useEffect(() => {
    // A card is told when it has been typed, not letter by letter.
    const isTyped = paymentMethods[0]?.fields !== undefined;
    if (!isTyped) return void page.addAttachmentsPaymentData();
    const timer = setTimeout(page.addAttachmentsPaymentData, TYPING_PAUSE_MS);
    return () => clearTimeout(timer);
  }, [page, paymentMethods, giftCard]);

  return { ...state, ...page, setState: page.store.setState };
}

export type PaymentPage = ReturnType<typeof usePaymentPage>;
