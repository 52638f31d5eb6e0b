import { useRef, useState } from 'react';
import type { CartLine } from '../../cartLines';
import { logRemoveFromCart } from '@/analytics/customAnalyticsEvents';
import { handleRequestError } from '@/components/Shared/messages';
import { currentForm } from '@/contexts/Cart/currentCart';
import { indexOfLine } from '@/contexts/Cart/lineRules';
import { showSnackbar } from '@/platform/snackbar';

/**
 * Each operation addresses the line by its index. The first two resolve to the units in stock when
 * there are fewer than the customer asked for.
 */
export interface LineOperations {
  decrease(index: number, shown: number): Promise<number | undefined>;
  increase(index: number): Promise<number | undefined>;
  exclude(index: number): Promise<void>;
}

interface Options extends Pick<CartLine, 'product'>, LineOperations {
  name: string;
  /** Units in stock, if known. */
  stock?: number;
}

const MAX_LINE_QUANTITY = 300;

/**
 * A row's optimistic quantity. A press shows the requested quantity at once, and the next press
 * counts from it. After the last request ends, the order form's quantity is shown again.
 */
export function useLineQuantity(options: Options) {
  const { product: line, name, stock, decrease, increase, exclude } = options;
  const [requested, setRequested] = useState<number>();
  // A ref, so that a second press sees the first before the next render.
  const latest = useRef<number>(undefined);
  const running = useRef(0);
  const current = () => latest.current ?? line.quantity;
  // The lines may have moved since this row was rendered.
  const index = () => indexOfLine(currentForm(), line);
  const showLimit = (units: number) =>
    showSnackbar({ text: `Apenas ${units} unidades do ${name} disponíveis!` });

  async function change(to: number, work: Promise<number | void>): Promise<void> {
    latest.current = to;
    running.current += 1;
    setRequested(to);
    const limit = await work.catch(() => handleRequestError());
    if (limit !== undefined) showLimit(limit);
    running.current -= 1;
    if (running.current) return;
    latest.current = undefined;
    setRequested(undefined);
  }

  return {
    shown: requested ?? line.quantity,
    isBusy: requested !== undefined,

    less(): void {
      // The last unit takes the line with it.
      void change(Math.max(0, current() - 1), decrease(index(), current()));
    },

    more(): void {
      const held = current();
      if (held === MAX_LINE_QUANTITY) {
        showSnackbar({ text: `Máximo de ${MAX_LINE_QUANTITY} itens do ${name} no carrinho!` });
      } else if (held === stock) {
        showLimit(held);
      } else {
        void change(held + 1, increase(index()));
      }
    },

    trash(): void {
      void logRemoveFromCart({ product_id: Number(line.productId) || 0 });
      void change(0, exclude(index()));
    },
  };
}
