import { useRoute } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { currentForm } from '@/contexts/Cart/currentCart';
import { reportCart } from '@/contexts/Cart/reportCart';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { useLogin } from '@/contexts/Login/loginSession';
import type { CartStep } from '@/services/abandonedCart';

const STEPS: Record<string, CartStep | undefined> = {
  CheckoutUserDataResume: 'SHIPPING',
  PaymentSelect: 'PAYMENT',
};

/** Sends the abandoned-cart event for the checkout step of the current route. */
export function useCheckoutSteps() {
  const { name } = useRoute();
  const cartItems = useCartProducts((cart) => cart.cartItems);
  const userLogin = useLogin((session) => session.userLogin);
  const sendOmnichatEvent = useCallback((step: CartStep) => reportCart(currentForm(), step), []);

  const step = STEPS[name];
  const orderFormId = cartItems?.orderFormId;
  useEffect(() => {
    if (step && orderFormId && userLogin) void sendOmnichatEvent(step);
  }, [step, orderFormId, userLogin, sendOmnichatEvent]);

  return { sendOmnichatEvent };
}
