import { changeInTurn, currentForm, storeForm } from './currentCart';
import { setQuantity } from './lineRequests';
import { indexOfLine } from './lineRules';
import { reportCart } from './reportCart';
import { removeWarranty } from './warranties';
import { productRemoveCartInsider } from '@/analytics/marketingBridge';
import type { OrderForm } from '@/services/orderForm';

const lineAt = (index: number) => currentForm().items?.[index];

/** Call inside a turn. */
export const raiseLine = async (index: number, quantity: number) =>
  storeForm(await setQuantity(index, quantity + 1));

async function lowerLine(index: number, quantity: number): Promise<OrderForm> {
  const productId = lineAt(index)?.productId;
  const form = await setQuantity(index, quantity - 1);
  void productRemoveCartInsider(productId);
  return storeForm(form);
}

/** Removes a line and its warranty. Call inside a turn. */
export async function removeLine(index: number): Promise<OrderForm> {
  const line = lineAt(index)!;
  const form = await setQuantity(index, 0);
  void productRemoveCartInsider(line.productId);
  return storeForm(await removeWarranty(form, line.id));
}

/**
 * Changes the line that is at `index` now, at whichever index it has when its turn comes. Does
 * nothing when the line is gone by then.
 */
async function change(index: number, work: (index: number) => Promise<OrderForm>): Promise<void> {
  const line = lineAt(index);
  if (!line) return;
  const form = await changeInTurn(async () => {
    const currentIndex = indexOfLine(currentForm(), line);
    return currentIndex < 0 ? undefined : work(currentIndex);
  });
  if (form) reportCart(form);
}

export const increaseItem = (index: number, quantity: number) =>
  change(index, (at) => raiseLine(at, quantity));

export const excludeItem = (index: number) => change(index, removeLine);

export const decreaseItem = (index: number, quantity: number) =>
  quantity === 1 ? excludeItem(index) : change(index, (at) => lowerLine(at, quantity));
