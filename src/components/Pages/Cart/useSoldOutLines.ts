import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { isSoldOut } from '@/contexts/Cart/lineRules';
import { excludeItem } from '@/contexts/Cart/lines';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { showSnackbar } from '@/platform/snackbar';
import { lineIdOf } from '@/services/orderForm';

/** Removes sold-out lines, with a snackbar if the screen is focused. */
export function useSoldOutLines(): void {
  const cartItems = useCartProducts((cart) => cart.cartItems);
  const { isFocused } = useNavigation();
  /** Prevents a loop when the platform keeps returning a removed line. */
  const removed = useRef(new Set<string | undefined>());

  useEffect(() => {
    cartItems?.items?.forEach((line, index) => {
      const id = lineIdOf(line);
      if (!isSoldOut(line) || removed.current.has(id)) return;
      removed.current.add(id);
      if (isFocused()) showSnackbar({ text: `${line.name} esgotou e saiu do carrinho.` });
      // After a failure, the next stored order form retries the removal.
      excludeItem(index).catch(() => removed.current.delete(id));
    });
  }, [cartItems, isFocused]);
}
