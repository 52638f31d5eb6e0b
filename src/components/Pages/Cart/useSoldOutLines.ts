import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { isSoldOut } from '@/contexts/Cart/lineRules';
import { excludeItem } from '@/contexts/Cart/lines';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { showSnackbar } from '@/platform/snackbar';
import { lineIdOf } from '@/services/orderForm';

/** Takes out of the cart what the shop has no more of, and says so to whoever is looking. */
export function useSoldOutLines(): void {
  const cartItems = useCartProducts((cart) => cart.cartItems);
  const { isFocused } = useNavigation();
  /** One that comes back is not taken out again and again. */
  const removed = useRef(new Set<string | undefined>());

  useEffect(() => {
    cartItems?.items?.forEach((line, index) => {
      const id = lineIdOf(line);
      if (!isSoldOut(line) || removed.current.has(id)) return;
      removed.current.add(id);
      if (isFocused()) showSnackbar({ text: `${line.name} esgotou e saiu do carrinho.` });
      // The next change of the cart gives another chance.
      excludeItem(index).catch(() => removed.current.delete(id));
    });
  }, [cartItems, isFocused]);
}
