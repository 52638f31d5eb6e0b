import { cleanList, recordsWith } from './cleanResponse';
import { apiClient } from './http/apiClient';
import { appAccount } from './session/appAccount';
import { environmentConstants } from '@/config/environmentConstants';
import { clock } from '@/utils/clock';

/** An entry of the shop's menu. */
export interface MenuCategory {
  id: number;
  name: string;
  /** Shown among the first, and on the home. */
  spotlight?: boolean;
  /** The title of its listing. */
  sectionTitle?: string;
  /** A glyph of the icon font, its words joined by "_". */
  icon?: string;
  /** A drawing in base64, see `decodeSvgIcon`; without it one of the two pictures. */
  iconSVG?: string;
  iconImage?: string;
  imagem?: string;
  children?: MenuCategory[];
  /** What the entry opens when it is no category of the catalogue; the first one decides. */
  content?: MenuContent[];
  /** Of a sub-category: the category that it stands under. */
  parentId?: number;
  parentName?: string;
}

/** As much of an entry as a push message knows, or all of it. */
export type Category = Pick<MenuCategory, 'id' | 'name'> & Partial<MenuCategory>;

export interface MenuContent {
  id?: string;
  /** "collection", "content_page" or "product". */
  type?: string;
  value?: string;
  categoryId?: string;
}

export const MENU_CATEGORIES_ERROR = 'Ocorreu um erro ao buscar categorias de produtos';

const SHARED_MS = 10_000;

let last: { at: number; answer: Promise<MenuCategory[]> } | undefined;

/**
 * The menu's categories, each sub-category knowing its parent. At start the home and the drawer ask
 * for them one soon after the other: they are given the same answer.
 */
export function getMenuCategories(): Promise<MenuCategory[]> {
  if (!last || clock.now() - last.at > SHARED_MS) {
    last = { at: clock.now(), answer: loadMenuCategories() };
    last.answer.catch(() => (last = undefined));
  }
  return last.answer;
}

async function loadMenuCategories(): Promise<MenuCategory[]> {
  // The home waits for this answer: without the app's token it would be refused once first.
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
