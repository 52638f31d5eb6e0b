import { cleanRecord } from './cleanResponse';
import { apiClient } from './http/apiClient';
import { environmentConstants } from '@/config/environmentConstants';
import { pathSegment } from '@/utils/pathSegment';

const { ADMIN_API } = environmentConstants;

/** The promotional badge of a showcase or of a single product. */
export interface BadgeInfo {
  /** "double" has two texts; any other value has one. */
  type?: string;
  primary?: string;
  secondary?: string;
  /** "secondary" gives a single badge the secondary background colour. */
  variant?: string;
}

/**
 * The badge of a product in a listing: an empty record when it has none, null when the request
 * fails.
 */
export async function getBadge(productId: string): Promise<BadgeInfo | null> {
  try {
    const { data } = await apiClient.get(
      `${ADMIN_API}/super-app/superapp-badges-association/product/${pathSegment(productId)}`,
    );
    return cleanRecord<BadgeInfo>(data);
  } catch {
    return null;
  }
}
