import { inTurn } from '../Cart/currentCart';
import { finishOrder } from './finishOrder';
import { pendingOrder } from './pendingOrder';
import { wasOrderPlaced } from '@/services/orders';

async function settle(): Promise<boolean> {
  const order = await pendingOrder.read();
  if (!order || !(await wasOrderPlaced(order.orderIds[0]))) return false;
  // The app may have just started: a cart that is still being read would come back.
  await inTurn(() => undefined);
  await finishOrder(order);
  return true;
}

let settling: Promise<boolean> | undefined;

/**
 * Finds out what became of an order whose answer never came: true when it had been placed, and the
 * shopper now sees so. Fails when the platform can't be asked; then no other order may be placed.
 */
export function settlePendingOrder(): Promise<boolean> {
  settling ??= settle().finally(() => {
    settling = undefined;
  });
  return settling;
}
