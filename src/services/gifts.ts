import { cleanList, recordsWith } from './cleanResponse';
import { apiClient } from './http/apiClient';
import { environmentConstants } from '@/config/environmentConstants';

/** Names the collections and products that come with a gift in the cart. */
export interface BadgeRule {
  /** Without it the rule never expires. */
  endDate?: string;
  collection?: { id: number | string }[];
  products?: { productId: string | number }[];
}

export async function getBadgeRules(): Promise<BadgeRule[]> {
  const { data } = await apiClient.get(`${environmentConstants.ADMIN_API}/badges`);
  return cleanList<BadgeRule>(data || []).map((rule) => ({
    ...rule,
    collection: recordsWith(rule.collection, 'id'),
    products: recordsWith(rule.products, 'productId'),
  }));
}
