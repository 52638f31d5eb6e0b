import { useCartProducts } from '../Cart/useCartProducts';
import { currentForm, openCart } from '../Cart/currentCart';
import { indexOfLine, isGift, isWarranty } from '../Cart/lineRules';
import { takeUnits } from '../Cart/lines';
import { cleanCart } from '../Cart/switchCart';
import { inTurn } from '../Cart/turns';
import type { PendingOrder } from './pendingOrder';
import type { OrderFormItem } from '@/services/checkout/orderForm';

/**
 * Takes an earlier order's products out of a cart that may have been changed since. Resolves to
 * whether other products remain.
 */
export async function removeOrderedLines({ orderFormId, lines }: PendingOrder): Promise<boolean> {
  // Read again: the app may have just started, or another browser tab may have changed the cart.
  const form = await inTurn(openCart);
  // Warranties and gifts follow their products.
  const products = (form?.items ?? []).filter((line) => !isWarranty(line) && !isGift(line));
  if (useCartProducts.getState().cartId !== orderFormId) return products.length > 0;

  const unitsOrdered = ({ id }: OrderFormItem) =>
    lines.find((ordered) => ordered.id === id)?.quantity ?? 0;
  if (products.every((line) => line.quantity <= unitsOrdered(line))) {
    await cleanCart();
    return false;
  }
  for (const line of products) {
    const units = unitsOrdered(line);
    if (units) await takeUnits(indexOfLine(currentForm(), line), units);
  }
  return Boolean(currentForm().items?.length);
}
