import { apiClient } from '../http/apiClient';
import {
  flag,
  lazy,
  list,
  number,
  read,
  type Reader,
  record,
  type RecordOf,
  text,
  type ValueOf,
} from '../http/read';
import { appAccount } from '../session/appAccount';
import { environmentConstants } from '@/config/environmentConstants';
import { clock } from '@/utils/clock';

const menuContent = record({
  id: text,
  /** "collection", "content_page" or "product". */
  type: text,
  value: text,
  categoryId: text,
});
export type MenuContent = ValueOf<typeof menuContent>;

const fields = {
  id: number,
  name: text,
  /** A highlighted entry is listed first and shown on the home. */
  spotlight: flag,
  /** The title of its listing. */
  sectionTitle: text,
  /** A glyph of the icon font, its words joined by "_". */
  icon: text,
  /** A base64 SVG, see `decodeSvgIcon`. Without it, `iconImage` or `imagem` is used. */
  iconSVG: text,
  iconImage: text,
  imagem: text,
  /** What the entry opens when it is not a catalogue category. The first element decides. */
  content: list(menuContent),
};

/** An entry of the shop's menu. */
export interface MenuCategory extends RecordOf<typeof fields, 'id' | 'name'> {
  children?: MenuCategory[];
  /** Set on sub-categories after loading. */
  parentId?: number;
  parentName?: string;
}
const menuCategory: Reader<MenuCategory> = record(
  { ...fields, children: list(lazy(() => menuCategory)) },
  'id',
  'name',
);

/** A menu entry, possibly partial: a push message carries only the id and the name. */
export type Category = Omit<Partial<MenuCategory>, 'id' | 'parentId'> & {
  id: number | string;
  name: string;
  parentId?: number | string;
};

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
  return read(list(menuCategory), data).map((category) => ({
    ...category,
    children: (category.children ?? []).map((child) => ({ ...child, parentId: category.id })),
  }));
}
