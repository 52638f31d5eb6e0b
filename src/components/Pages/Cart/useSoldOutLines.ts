import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { currentForm } from '@/contexts/Cart/currentCart';
import { indexOfLine, isSoldOut } from '@/contexts/Cart/lineRules';
import { excludeItem } from '@/contexts/Cart/lines';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { showSnackbar } from '@/platform/snackbar';
import { lineIdOf, type OrderFormItem } from '@/services/checkout/orderForm';
import { createRetryTimer } from '@/utils/retry';

/** Removes sold-out lines, with a snackbar if the screen is focused. */
export function useSoldOutLines(): void {
  const cartItems = useCartProducts((cart) => cart.cartItems);
  const { isFocused } = useNavigation();
  /** Prevents a loop when the platform keeps returning a removed line. */
  const removed = useRef(new Set<string | undefined>());
  const [nextAttempt] = useState(createRetryTimer);
  const [attempts, setAttempts] = useState(0);

  useEffect(() => {
    async function remove(lines: OrderFormItem[]): Promise<void> {
      const removals = lines.map(async (line) => {
        const id = lineIdOf(line);
        removed.current.add(id);
        const index = indexOfLine(currentForm(), line);
        await excludeItem(index).catch(() => removed.current.delete(id));
      });
      await Promise.all(removals);
      const gone = lines.filter((line) => indexOfLine(currentForm(), line) < 0);
      if (gone.length === lines.length) nextAttempt.reset();
      else nextAttempt.plan(() => setAttempts((count) => count + 1));
      if (!gone.length || !isFocused()) return;
      const names = gone.map(({ name }) => name).join(', ');
      const what = gone.length > 1 ? 'esgotaram e saíram' : 'esgotou e saiu';
      showSnackbar({ text: `${names} ${what} do carrinho.` });
    }

    const soldOut = (cartItems?.items ?? []).filter(
      (line) => isSoldOut(line) && !removed.current.has(lineIdOf(line)),
    );
    if (soldOut.length) void remove(soldOut);
  }, [cartItems, attempts, isFocused, nextAttempt]);
}
