import type { OpenOrder } from './openOrder';
import { paymentsToSend } from './paymentsToSend';
import { pendingOrder } from './pendingOrder';
import { isHttpError } from '@/platform/http';
import { wasOrderPlaced } from '@/services/orders';
import { type GatewayAnswer, processGatewayCallback, sendPayments } from '@/services/transactions';

/** A refusal is the gateway's word. A lost answer, or a server's fault, says nothing. */
const isRefusal = (error: unknown) =>
  isHttpError(error) && error.response !== undefined && error.response.status < 500;

/**
 * Pays the order, by which it is placed. Neither call ever goes out twice: when the last one gets no
 * answer, the platform is asked whether it holds the order.
 */
export async function payOrder(order: OpenOrder): Promise<GatewayAnswer> {
  const { payments, updatedForm, place, transaction, answer, cookies, orderIds } = order;
  const sent = paymentsToSend(payments, { value: updatedForm.value, place, transaction });
  await sendPayments(transaction.id, sent);

  await pendingOrder.remember(order);
  try {
    return await processGatewayCallback(answer.orderGroup, cookies);
  } catch (error) {
    if (isRefusal(error)) await pendingOrder.forget();
    else if (await wasOrderPlaced(orderIds[0]).catch(() => false)) return {};
    throw error;
  }
}
