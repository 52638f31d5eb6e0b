import { cleanList } from './cleanResponse';
import { apiClient } from './http/apiClient';
import { environmentConstants } from '@/config/environmentConstants';

/** The badges and tags that apply to every product of a collection. */
export interface CollectionHighlight {
  collection: { id: number };
  /** Shows a badge over the product's images. The type "duplo" adds a second badge. */
  badgeActive?: boolean;
  badgeType?: string;
  firstBadgeText?: string;
  firstBadgeColor?: string;
  secondBadgeText?: string;
  secondBadgeColor?: string;
  copilot?: boolean;
  ia?: boolean;
  editable?: boolean;
  editableText?: string;
  editableColor?: string;
  freeShipping?: boolean;
  freeShippingColor?: string;
}

export async function getCollectionHighlights(
  signal?: AbortSignal,
): Promise<CollectionHighlight[]> {
  const { data } = await apiClient.get(
    `${environmentConstants.ADMIN_API}/super-app/collection-highlights`,
    { signal },
  );
  const highlights = cleanList<CollectionHighlight>(data || [], 'collection');
  return highlights.filter(({ collection }) => collection.id !== undefined);
}
