import { apiClient } from './http/apiClient';
import { isHttpError } from '@/platform/http';
import { pathSegment } from '@/utils/pathSegment';

/** An order as the commerce platform keeps it. */
export interface CommerceOrder {
  orderId: string;
  status: string;
}

export async function getOrder(orderId: string): Promise<CommerceOrder> {
  const { data } = await apiClient.get<CommerceOrder>(
    `api/oms/pvt/orders/${pathSegment(orderId)}`,
    { timeout: 30_000 },
  );
  return data;
}

/** Opened and never paid, or refused: the customer has bought nothing by it. */
const NOT_BOUGHT = ['incomplete', 'payment-denied', 'canceled'];

/** Whether the platform holds the order. Fails when it can't be asked. */
async function isOrderPlaced(orderId: string): Promise<boolean> {
  try {
    const { status } = await getOrder(orderId);
    return !NOT_BOUGHT.includes(status);
  } catch (error) {
    if (isHttpError(error) && error.response?.status === 404) return false;
    throw error;
  }
}

const QUESTIONS = 3;
const PAUSE_MS = 1000;

/** The same when its answer has just got lost: the platform may still be at it. */
export async function wasOrderPlaced(orderId: string): Promise<boolean> {
  for (let question = 1; question < QUESTIONS; question += 1) {
    if (await isOrderPlaced(orderId).catch(() => false)) return true;
    await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
  }
  return isOrderPlaced(orderId);
}
