import { cleanList, recordsWith } from './cleanResponse';
import { apiClient } from './http/apiClient';
import { appAccount } from './session/appAccount';
import { environmentConstants } from '@/config/environmentConstants';
import { clock } from '@/utils/clock';

/** An entry of the shop's menu. */
export interface MenuCategory {
  id: number;
  name: string;
  /** A highlighted entry is listed first and shown on the home. */
  spotlight?: boolean;
  /** The title of its listing. */
  sectionTitle?: string;
  /** A glyph of the icon font, its words joined by "_". */
  icon?: string;
  /** A base64 SVG, see `decodeSvgIcon`. Without it, `iconImage` or `imagem` is used. */
  iconSVG?: string;
  iconImage?: string;
  imagem?: string;
  children?: MenuCategory[];
  /** What the entry opens when it is not a catalogue category. The first element decides. */
  content?: MenuContent[];
  /** Set on sub-categories after loading. */
  parentId?: number;
  parentName?: string;
}

/** A menu entry, possibly partial: a push message carries only the id and the name. */
export type Category = Omit<Partial<MenuCategory>, 'id' | 'parentId'> & {
  id: number | string;
  name: string;
  parentId?: number | string;
};

export interface MenuContent {
  id?: string;
  /** "collection", "content_page" or "product". */
  type?: string;
  value?: string;
  categoryId?: string;
}

export const MENU_CATEGORIES_ERROR = 'Ocorreu um erro ao buscar categorias de produtos';

const SHARED_MS = 10_000;

let last: { at: number; response: Promise<MenuCategory[]> } | undefined;

/**
 * The menu's categories, with `parentId` set on each sub-category. Calls within `SHARED_MS` share
 * one request, because the home and the drawer both load the menu at start.
 */
export function getMenuCategories(): Promise<MenuCategory[]> {
  if (!last || clock.now() - last.at > SHARED_MS) {
    last = { at: clock.now(), response: loadMenuCategories() };
    last.response.catch(() => (last = undefined));
  }
  return last.response;
}

async function loadMenuCategories(): Promise<MenuCategory[]> {
  // Get the app token first: the home waits for this request, and a rejection would delay it.
  await appAccount.handleAuth();
  const { data } = await apiClient.get(`${environmentConstants.ADMIN_API}/menu-categories`);
  return cleanList<MenuCategory>(data, 'id', 'name').map((category) => ({
    ...category,
    children: recordsWith(category.children, 'id', 'name').map((child) => ({
      ...child,
      parentId: category.id,
    })),
  }));
}
