import { apiClient } from './http/apiClient';
import { environmentConstants } from '@/config/environmentConstants';

/** Which products come with a gift in the cart. */
export interface BadgeRule {
  /** Until when; without it always. */
  endDate?: string;
  collection?: { id: number | string }[];
  products?: { productId: string | number }[];
}

export async function getBadgeRules(): Promise<BadgeRule[]> {
  const { data } = await apiClient.get(`${environmentConstants.ADMIN_API}/badges`);
  return Array.isArray(data) ? data : [];
}
