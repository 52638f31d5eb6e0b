import { changeInTurn, currentForm, storeForm } from './currentCart';
import { setQuantity } from './lineRequests';
import { indexOfLine, isSoldOut } from './lineRules';
import { reportCart } from './reportCart';
import { useCartProducts } from './useCartProducts';
import { removeWarranty } from './warranties';
import { productRemoveCartInsider } from '@/analytics/marketingBridge';
import { handleRequestError } from '@/components/Shared/messages';
import type { OrderForm } from '@/services/checkout/orderForm';
import { CART_ORDERED, orderedCarts } from '@/services/checkout/orderedCarts';

const lineAt = (index: number) => currentForm().items?.[index];

/** Call inside a turn. */
export const raiseLine = async (index: number) =>
  storeForm(await setQuantity(index, lineAt(index)!.quantity + 1));

/** Removes a line and its warranty. Call inside a turn. */
export async function removeLine(index: number): Promise<OrderForm> {
  const line = lineAt(index)!;
  const form = await setQuantity(index, 0);
  void productRemoveCartInsider(line.productId);
  return storeForm(await removeWarranty(form, line.id));
}

async function lowerLine(index: number, units: number): Promise<OrderForm> {
  const { quantity, productId } = lineAt(index)!;
  if (quantity <= units) return removeLine(index);
  const form = await setQuantity(index, quantity - units);
  void productRemoveCartInsider(productId);
  return storeForm(form);
}

/**
 * Changes the line that is at `index` now, at whichever index it has when its turn comes, and from
 * the quantity that it has then. Does nothing when the line is gone by then.
 */
async function change(index: number, work: (index: number) => Promise<OrderForm>): Promise<void> {
  const line = lineAt(index);
  if (!line) return;
  const { cartId } = useCartProducts.getState();
  const form = await changeInTurn(async () => {
    const currentIndex = indexOfLine(currentForm(), line);
    return currentIndex < 0 ? undefined : work(currentIndex);
  });
  if (form) reportCart(form);
  else if (await orderedCarts.has(cartId!)) handleRequestError(CART_ORDERED);
}

/** Resolves to the units that are left in stock when there are not enough for one more. */
export async function increaseItem(index: number): Promise<number | undefined> {
  let limit: number | undefined;
  await change(index, async (at) => {
    const { quantity } = lineAt(at)!;
    const form = await raiseLine(at);
    // The platform answers 200 and sets what it has.
    const line = form.items?.[at];
    if (line && !isSoldOut(line) && line.quantity <= quantity) limit = line.quantity;
    return form;
  });
  return limit;
}

/** Takes units off a line. The last ones remove it. */
export const takeUnits = (index: number, units: number) =>
  change(index, (at) => lowerLine(at, units));

export const decreaseItem = (index: number) => takeUnits(index, 1);

export const excludeItem = (index: number) => change(index, removeLine);
