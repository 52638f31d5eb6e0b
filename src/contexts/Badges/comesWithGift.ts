import type { BadgeRule } from '@/services/catalogue/gifts';
import { clock } from '@/utils/clock';
import type { ProductClusters } from '@/utils/prices';

/** Whether a rule that is still valid names the product or one of its collections. */
export function comesWithGift(
  rules: readonly BadgeRule[],
  productId: string,
  productClusters: ProductClusters = {},
  now = clock.now(),
): boolean {
  return rules.some(
    ({ endDate, collection = [], products = [] }) =>
      (!endDate || Date.parse(endDate) >= now) &&
      (collection.some(({ id }) => String(id) in productClusters) ||
        products.some((product) => product.productId === productId)),
  );
}
