import { apiClient } from '../http/apiClient';
import { id, list, read, record, text, type ValueOf } from '../http/read';
import { environmentConstants } from '@/config/environmentConstants';

/** Names the collections and products that come with a gift in the cart. */
const badgeRule = record({
  /** Without it the rule never expires. */
  endDate: text,
  collection: list(record({ id }, 'id')),
  products: list(record({ productId: id }, 'productId')),
});
export type BadgeRule = ValueOf<typeof badgeRule>;

export async function getBadgeRules(): Promise<BadgeRule[]> {
  const { data } = await apiClient.get(`${environmentConstants.ADMIN_API}/badges`);
  return read(list(badgeRule), data || []);
}
