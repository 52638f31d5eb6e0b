import { noInsurance, noPayment, useCartState, whileLoadingCart } from './cartState';
import { currentForm, forgetId, inTurn, storeForm, storeId } from './currentCart';
import { reportCart } from './reportCart';
import { getShoppingCart } from '@/services/orderForm';
import { useCart } from '@/stores/useCart';

/** After a purchase, or before another cart: the shopper has none. Answers still to come are lost. */
export async function cleanCart(): Promise<void> {
  const form = currentForm();
  if (form.orderFormId) void reportCart({ ...form, items: [], value: 0 });
  const forgotten = forgetId().catch(() => undefined);
  useCart.getState().fetchShoppingCart();
  useCartState.setState({ ...noPayment, ...noInsurance });
  await forgotten;
}

async function openSharedCart(orderFormId: string): Promise<void> {
  // It comes from a link, so it may be anything, and it will stand in addresses.
  if (!/^[\w-]+$/.test(orderFormId)) throw new Error('This is no id of a cart');
  const form = await getShoppingCart(orderFormId);
  if (form.orderFormId !== orderFormId) throw new Error('There is no such cart');
  await cleanCart();
  const stored = storeId(orderFormId);
  storeForm(form);
  await stored;
}

/** Makes a cart that somebody has shared the shopper's own. His former one stays if that fails. */
export const updateCartWithOrderId = (orderFormId: string): Promise<void> =>
  whileLoadingCart(() => inTurn(() => openSharedCart(orderFormId))).catch((error) =>
    console.error('Error opening a shared cart:', String(error)),
  );
