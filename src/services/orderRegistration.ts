import { apiClient } from './http/apiClient';
import { sendLog } from './sendLog';
import { environmentConstants } from '@/config/environmentConstants';
import { wait } from '@/utils/time';

interface Buyer {
  userLogin?: string;
  userDataEmail?: string | null;
  /** The device's push token, where it has one. */
  fcm?: string;
}

const ATTEMPTS = 5;
const PAUSE_MS = 1000;
const LIMIT = { timeout: 5000 };

async function registerOrder(orderId: string, email: string, fcm?: string): Promise<void> {
  for (let attempt = 1; attempt <= ATTEMPTS; attempt += 1) {
    try {
      const order = { orderId, email, fcm };
      await apiClient.post(`${environmentConstants.ADMIN_API}/orders`, order, LIMIT);
      return;
    } catch (error) {
      sendLog(error, `notifications.registerOrder.attempt${attempt}`);
      if (attempt === ATTEMPTS) return;
      await wait(attempt * PAUSE_MS);
    }
  }
}

/** Registers the orders for status notifications, with retries. Never rejects. */
export async function registerOrders(
  orderIds: string[],
  { userLogin, userDataEmail, fcm }: Buyer,
): Promise<void> {
  const email = (userLogin || userDataEmail || '').trim().toLowerCase();
  if (!email) {
    const error = new Error('Email ausente no registro do pedido');
    return sendLog(error, 'notifications.registerOrder');
  }
  for (const orderId of orderIds) await registerOrder(orderId, email, fcm || undefined);
}
