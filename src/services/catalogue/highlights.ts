import { apiClient } from '../http/apiClient';
import { flag, list, number, read, record, text, type ValueOf } from '../http/read';
import { environmentConstants } from '@/config/environmentConstants';

/** The badges and tags that apply to every product of a collection. */
const collectionHighlight = record(
  {
    collection: record({ id: number }, 'id'),
    /** Shows a badge over the product's images. The type "duplo" adds a second badge. */
    badgeActive: flag,
    badgeType: text,
    firstBadgeText: text,
    firstBadgeColor: text,
    secondBadgeText: text,
    secondBadgeColor: text,
    copilot: flag,
    ia: flag,
    editable: flag,
    editableText: text,
    editableColor: text,
    freeShipping: flag,
    freeShippingColor: text,
  },
  'collection',
);
export type CollectionHighlight = ValueOf<typeof collectionHighlight>;

export async function getCollectionHighlights(
  signal?: AbortSignal,
): Promise<CollectionHighlight[]> {
  const { data } = await apiClient.get(
    `${environmentConstants.ADMIN_API}/super-app/collection-highlights`,
    { signal },
  );
  return read(list(collectionHighlight), data || []);
}
