import { apiClient } from '../http/apiClient';
import { read, record, text, type ValueOf } from '../http/read';
import { environmentConstants } from '@/config/environmentConstants';
import { pathSegment } from '@/utils/pathSegment';

const { ADMIN_API } = environmentConstants;

/** The promotional badge of a showcase or of a single product. */
export const badgeInfo = record({
  /** "double" has two texts; any other value has one. */
  type: text,
  primary: text,
  secondary: text,
  /** "secondary" gives a single badge the secondary background colour. */
  variant: text,
});
export type BadgeInfo = ValueOf<typeof badgeInfo>;

/** The badge of a product in a listing: an empty record when it has none. */
export async function getBadge(productId: string): Promise<BadgeInfo> {
  const { data } = await apiClient.get(
    `${ADMIN_API}/super-app/superapp-badges-association/product/${pathSegment(productId)}`,
  );
  return read(badgeInfo, data);
}
