import { apiClient } from '../http/apiClient';
import { read, record, text } from '../http/read';
import { environmentConstants } from '@/config/environmentConstants';
import { pathSegment } from '@/utils/pathSegment';

/** The URL of the product's augmented-reality view, or an empty string when it has none. */
export async function getAugmentedRealityLink(productId: string): Promise<string> {
  const { data } = await apiClient.get(
    `${environmentConstants.ADMIN_API}/super-app/metaverso/product/${pathSegment(productId)}`,
  );
  return read(record({ link: text }), data || {}).link ?? '';
}
