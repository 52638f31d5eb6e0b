import { useRef, useState } from 'react';
import type { CartLine } from '../../cartLines';
import { logRemoveFromCart } from '@/analytics/customAnalyticsEvents';
import { handleRequestError } from '@/components/Shared/messages';
import { inTurn } from '@/contexts/Cart/currentCart';
import { showSnackbar } from '@/platform/snackbar';

/** The cart's own operations: each names the line by its place. */
export interface LineOperations {
  decrease(index: number, quantity: number): Promise<void>;
  increase(index: number, quantity: number): Promise<void>;
  exclude(index: number): Promise<void>;
}

interface Options extends CartLine, LineOperations {
  name: string;
  /** How many the shop has, where that is known. */
  stock?: number;
}

const MOST_OF_A_LINE = 300;

/**
 * What stands between "-" and "+". A press shows at once what it asks for, and the next one counts
 * from there. When the last change has ended, the cart itself says how many there are.
 */
export function useLineQuantity(options: Options) {
  const { product: line, index, name, stock, decrease, increase, exclude } = options;
  const [asked, setAsked] = useState<number>();
  // Before the screen has drawn again, a second press must already see the first.
  const latest = useRef<number>(undefined);
  const running = useRef(0);
  const current = () => latest.current ?? line.quantity;

  async function change(to: number, work: Promise<void>): Promise<void> {
    latest.current = to;
    running.current += 1;
    setAsked(to);
    // The work itself goes on after the change, with reports that nobody has to wait for.
    work.catch(() => handleRequestError());
    await inTurn(() => undefined);
    running.current -= 1;
    if (running.current) return;
    latest.current = undefined;
    setAsked(undefined);
  }

  return {
    shown: asked ?? line.quantity,
    isBusy: asked !== undefined,

    less(): void {
      const held = current();
      if (held > 1) void change(held - 1, decrease(index, held));
      else void change(0, exclude(index));
    },

    more(): void {
      const held = current();
      if (held === MOST_OF_A_LINE) {
        showSnackbar({ text: `Máximo de ${MOST_OF_A_LINE} itens do ${name} no carrinho!` });
      } else if (held === stock) {
        showSnackbar({ text: `Apenas ${held} unidades do ${name} disponíveis!` });
      } else void change(held + 1, increase(index, held));
    },

    trash(): void {
      void logRemoveFromCart({ product_id: Number(line.productId) || 0 });
      void change(0, exclude(index));
    },
  };
}
