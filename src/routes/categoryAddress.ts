import type { ScreenParams } from '@/navigation/params';
import { getMenuCategories } from '@/services/catalogue/menuCategories';
import { BANNER_TYPES } from '@/utils/constants';

type Params = ScreenParams['ProductCategories'];

/** Only a menu entry has an address; a list of given products does not. `id` is set by a link. */
export function categoryToAddress(params: Partial<Params> & { id?: string }) {
  const { item, id, isMoreLink, isRecent, isKitLook } = params;
  return isMoreLink || isRecent || isKitLook ? {} : { id: item?.id ?? id };
}

export async function categoryFromAddress({ id }: { id?: string }): Promise<Params | undefined> {
  const menu = await getMenuCategories();
  const entries = [...menu, ...menu.flatMap(({ children = [] }) => children)];
  const item = entries.find((entry) => String(entry.id) === id);
  const type = item?.content?.[0]?.type;
  if (!item || type === BANNER_TYPES.CONTENT_PAGE) return undefined;
  return { item, isCategory: true, isContentACollection: type === BANNER_TYPES.COLLECTION };
}
