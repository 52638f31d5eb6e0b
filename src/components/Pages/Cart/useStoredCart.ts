import { currentForm, openCart } from '@/contexts/Cart/currentCart';
import { inTurn } from '@/contexts/Cart/turns';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { useLoad } from '@/stores/useLoad';

/** Waits its turn, because the app's start may be loading the same cart. */
const loadIfMissing = () => inTurn(() => (currentForm().orderFormId ? undefined : openCart()));

/** Loads the order form while only the cart's id is known. */
export function useStoredCart() {
  const isMissing = useCartProducts((cart) => Boolean(cart.cartId) && !cart.cartItems?.orderFormId);
  const { error, reload } = useLoad(isMissing && loadIfMissing, []);
  return { isLoading: isMissing && !error, hasFailed: Boolean(error), retry: () => void reload() };
}
