import { useCartProducts } from '../Cart/useCartProducts';
import { currentForm, inTurn, openCart } from '../Cart/currentCart';
import { indexOfLine } from '../Cart/lineRules';
import { decreaseItem, excludeItem } from '../Cart/lines';
import { cleanCart } from '../Cart/switchCart';
import type { PendingOrder } from './pendingOrder';

/**
 * Takes an earlier order's products out of a cart that may have been changed since. Resolves to
 * whether other products remain.
 */
export async function removeOrderedLines({ orderFormId, lines }: PendingOrder): Promise<boolean> {
  // Read again: the app may have just started, or another browser tab may have changed the cart.
  const form = await inTurn(openCart);
  // Warranties and gifts follow their products.
  const products = (form?.items ?? []).filter((line) => line.seller !== 'assurant' && !line.isGift);
  if (useCartProducts.getState().cartId !== orderFormId) return products.length > 0;

  const changes = products.map((line) => {
    const ordered = lines.find(({ id }) => id === line.id)?.quantity ?? 0;
    return { line, left: Math.max(0, line.quantity - ordered) };
  });
  if (changes.every(({ left }) => left === 0)) {
    await cleanCart();
    return false;
  }
  for (const { line, left } of changes) {
    const index = indexOfLine(currentForm(), line);
    if (left === 0) await excludeItem(index);
    else if (left < line.quantity) await decreaseItem(index, left + 1);
  }
  return Boolean(currentForm().items?.length);
}
