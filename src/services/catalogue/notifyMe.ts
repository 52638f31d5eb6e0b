import { rejectHtml } from '../http/rejectHtml';
import { apiClient } from '../http/apiClient';
import { environmentConstants } from '@/config/environmentConstants';

interface Subscriber {
  name: string;
  email: string;
  /** The device's push token; a browser has none. */
  fcm: string | null;
}

const ALREADY_REGISTERED = 'User already been register on this product.';

/** Subscribes a customer to the back-in-stock notification of a SKU. */
export async function notifyMe(
  productId: string,
  userData: Subscriber,
): Promise<'registered' | 'already registered' | undefined> {
  const url = `${environmentConstants.ADMIN_API}/notifyme`;
  const { status, data } = rejectHtml(await apiClient.post(url, { productId, userData }));
  if (data === ALREADY_REGISTERED) return 'already registered';
  return status === 201 && data?.id ? 'registered' : undefined;
}
