import { useRef, useState } from 'react';
import type { CartLine } from '../../cartLines';
import { logRemoveFromCart } from '@/analytics/customAnalyticsEvents';
import { handleRequestError } from '@/components/Shared/messages';
import { showSnackbar } from '@/platform/snackbar';

/** Each operation addresses the line by its index. */
export interface LineOperations {
  decrease(index: number, quantity: number): Promise<void>;
  increase(index: number, quantity: number): Promise<void>;
  exclude(index: number): Promise<void>;
}

interface Options extends CartLine, LineOperations {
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
  const { product: line, index, name, stock, decrease, increase, exclude } = options;
  const [requested, setRequested] = useState<number>();
  // A ref, so that a second press sees the first before the next render.
  const latest = useRef<number>(undefined);
  const running = useRef(0);
  const current = () => latest.current ?? line.quantity;

  async function change(to: number, work: Promise<void>): Promise<void> {
    latest.current = to;
    running.current += 1;
    setRequested(to);
    await work.catch(() => handleRequestError());
    running.current -= 1;
    if (running.current) return;
    latest.current = undefined;
    setRequested(undefined);
  }

  return {
    shown: requested ?? line.quantity,
    isBusy: requested !== undefined,

    less(): void {
      const held = current();
      if (held > 1) void change(held - 1, decrease(index, held));
      else void change(0, exclude(index));
    },

    more(): void {
      const held = current();
      if (held === MAX_LINE_QUANTITY) {
        showSnackbar({ text: `Máximo de ${MAX_LINE_QUANTITY} itens do ${name} no carrinho!` });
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
