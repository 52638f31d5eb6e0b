import { cleanRecord } from './cleanResponse';
import { apiClient } from './http/apiClient';
import { environmentConstants } from '@/config/environmentConstants';
import { pathSegment } from '@/utils/pathSegment';

/** Where the product can be seen in the shopper's own room; an empty text for most products. */
export async function getAugmentedRealityLink(productId: string): Promise<string> {
  const { data } = await apiClient.get(
    `${environmentConstants.ADMIN_API}/super-app/metaverso/product/${pathSegment(productId)}`,
  );
  return cleanRecord<{ link?: string }>(data || {}).link ?? '';
}
