import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { isSoldOut } from '@/contexts/Cart/lineRules';
import { excludeItem } from '@/contexts/Cart/lines';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { showSnackbar } from '@/platform/snackbar';
import { lineIdOf } from '@/services/checkout/orderForm';

/** Removes sold-out lines, with a snackbar if the screen is focused. */
export function useSoldOutLines(): void {
  const cartItems = useCartProducts((cart) => cart.cartItems);
  const { isFocused } = useNavigation();
  /** Prevents a loop when the platform keeps returning a removed line. */
  const removed = useRef(new Set<string | undefined>());

  useEffect(() => {
    const items = cartItems?.items ?? [];
    const soldOut = items.filter((line) => isSoldOut(line) && !removed.current.has(lineIdOf(line)));
    if (!soldOut.length) return;
    const names = soldOut.map(({ name }) => name).join(', ');
    const what = soldOut.length > 1 ? 'esgotaram e saíram' : 'esgotou e saiu';
    if (isFocused()) showSnackbar({ text: `${names} ${what} do carrinho.` });
    for (const line of soldOut) {
      const id = lineIdOf(line);
      removed.current.add(id);
      // After a failure, the next stored order form retries the removal.
      excludeItem(items.indexOf(line)).catch(() => removed.current.delete(id));
    }
  }, [cartItems, isFocused]);
}
