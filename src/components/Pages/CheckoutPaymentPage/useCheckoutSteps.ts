import { useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { currentForm } from '@/contexts/Cart/currentCart';
import { reportCart } from '@/contexts/Cart/reportCart';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { useLogin } from '@/contexts/Login/loginSession';
import { pendingOrder } from '@/contexts/Payment/pendingOrder';
import type { CartStep } from '@/services/checkout/abandonedCart';
import { useCurrentCustomer } from '@/services/session/currentCustomer';

const STEPS: Record<string, CartStep | undefined> = {
  CheckoutUserDataResume: 'SHIPPING',
  PaymentSelect: 'PAYMENT',
};

/** After a reload during a placement the page shows the ordered cart again, which is not abandoned. */
async function sendOmnichatEvent(step: CartStep): Promise<void> {
  const form = currentForm();
  const order = await pendingOrder.read(useCurrentCustomer.getState());
  const isOrdered = order?.orderFormId === form.orderFormId && !order?.isShown && !order?.isRefused;
  if (!isOrdered) reportCart(form, step);
}

/** Sends the abandoned-cart event for the checkout step of the current route. */
export function useCheckoutSteps() {
  const { name } = useRoute();
  const cartItems = useCartProducts((cart) => cart.cartItems);
  const userLogin = useLogin((session) => session.userLogin);

  const step = STEPS[name];
  const orderFormId = cartItems?.orderFormId;
  useEffect(() => {
    if (step && orderFormId && userLogin) void sendOmnichatEvent(step);
  }, [step, orderFormId, userLogin]);

  return { sendOmnichatEvent };
}
