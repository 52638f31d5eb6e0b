import { useEffect, useState } from 'react';
import { handleRequestError } from '@/components/Shared/messages';
import { currentForm } from '@/contexts/Cart/currentCart';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { updateCartWithOrderId } from '@/contexts/Cart/switchCart';

export const CART_NOT_LOADED = 'Não foi possível carregar o carrinho.';

interface Navigation {
  setParams(params: { orderFormId?: string }): void;
}

/** Opens the cart whose id a shared-cart link has put into the route. */
export function useSharedCart(navigation: Navigation, orderFormId?: string) {
  const [failedId, setFailedId] = useState<string>();
  const hasLines = useCartProducts(({ cartItems }) => Boolean(cartItems?.items?.length));
  // The customer goes on with his own cart.
  if (failedId && hasLines) setFailedId(undefined);

  useEffect(() => {
    if (!orderFormId) return;
    void updateCartWithOrderId(orderFormId).then((isOpen) => {
      setFailedId(isOpen ? undefined : orderFormId);
      if (isOpen) return;
      // Without the parameter, another tap on the link or on "retry" changes it, and so counts.
      navigation.setParams({ orderFormId: undefined });
      // The former cart is still open, and its lines hide the failure.
      if (currentForm().items?.length) handleRequestError(CART_NOT_LOADED);
    });
  }, [orderFormId, navigation]);

  return {
    hasFailed: failedId !== undefined && !orderFormId,
    retry: () => navigation.setParams({ orderFormId: failedId }),
  };
}
