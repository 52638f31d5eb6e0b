import { apiClient } from './http/apiClient';
import { environmentConstants } from '@/config/environmentConstants';

interface Waiting {
  name: string;
  email: string;
  /** The device's push token; a browser has none. */
  fcm: string | null;
}

const ALREADY_WAITING = 'User already been register on this product.';

/** Puts somebody on the list of those who are told when a SKU is for sale again. */
export async function notifyMe(
  productId: string,
  userData: Waiting,
): Promise<'registered' | 'already registered' | undefined> {
  const { status, data } = await apiClient.post(`${environmentConstants.ADMIN_API}/notifyme`, {
    productId,
    userData,
  });
  if (data === ALREADY_WAITING) return 'already registered';
  return status === 201 && data?.id ? 'registered' : undefined;
}
