import { cleanRecord } from './cleanResponse';
import { apiClient } from './http/apiClient';
import { environmentConstants } from '@/config/environmentConstants';
import { pathSegment } from '@/utils/pathSegment';

const { ADMIN_API } = environmentConstants;

/** A promotion's badge, of a showcase or of a single product. */
export interface BadgeInfo {
  /** "double" has two texts, any other has one. */
  type?: string;
  primary?: string;
  secondary?: string;
  /** "secondary" gives a single badge the second background. */
  variant?: string;
}

/** The badge of one product in a listing; null, like an empty record, means that it has none. */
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
