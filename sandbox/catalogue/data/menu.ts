import { iconAddress, type Icon } from '../../pictures/icons.ts';
import { categories } from './categories.ts';

/** A menu entry as the admin back end returns it. */
export interface MenuCategory {
  id: number;
  name: string;
  spotlight: boolean;
  sectionTitle: string;
  /** A glyph of the icon font. */
  icon: string;
  iconSVG: string;
  iconImage: string | null;
  imagem: string | null;
  /** The target of an entry that is not a category: a collection, a page or a product selection. */
  content: MenuContent[];
  children: MenuCategory[];
}

interface MenuContent {
  id: string;
  type: 'collection' | 'content_page' | 'product';
  value: string;
  categoryId?: string;
}

const ICONS: Record<number, [Icon, glyph: string]> = {
  1: ['notebook', 'laptop'],
  2: ['desktop', 'desktop_tower'],
  3: ['monitor', 'monitor'],
  4: ['projector', 'projector'],
  5: ['chair', 'seat'],
  6: ['keyboard', 'keyboard'],
  7: ['mouse', 'mouse'],
  8: ['headset', 'headset'],
  9: ['backpack', 'bag_personal'],
  10: ['lamp', 'lamp'],
  11: ['mousepad', 'mouse'],
};

/** The app recognises this id and renders the page dark while the home is dark. */
export const GAMER_PAGE = '6aa3322eaa76254cf080e97d';

/** Sub-categories that the home shows beside the top ones. */
const SPOTLIGHTS = [12, 31, 51];

const entry = (
  id: number,
  name: string,
  icon: Icon,
  glyph: string,
  rest: Partial<MenuCategory> = {},
): MenuCategory => ({
  id,
  name,
  spotlight: false,
  sectionTitle: name,
  icon: glyph,
  iconSVG: iconAddress(icon),
  iconImage: null,
  imagem: null,
  content: [],
  children: [],
  ...rest,
});

// The listing reads `value` and its filters read `id`, so both hold the collection id.
const collection = (id: number): MenuContent[] => [
  { id: String(id), type: 'collection', value: String(id) },
];
const page = (id: string): MenuContent[] => [{ id, type: 'content_page', value: id }];
const chosen = (...ids: string[]): MenuContent[] =>
  ids.map((id) => ({ id, type: 'product', value: id, categoryId: '1' }));

export const menu: MenuCategory[] = [
  entry(901, 'Mais vendidos', 'star', 'star_outline', {
    spotlight: true,
    content: collection(2001),
  }),
  entry(902, 'Ofertas', 'offer', 'tag_outline', {
    spotlight: true,
    content: collection(2002),
    children: [
      entry(9021, 'Volta às aulas', 'backpack', 'bag_personal', {
        content: page('volta-as-aulas'),
      }),
      entry(9022, 'Setup gamer', 'headset', 'headset', { content: page(GAMER_PAGE) }),
      entry(9023, 'PCs com Copilot+', 'notebook', 'laptop', { content: page('pcs-com-copilot') }),
      entry(9024, 'Lançamentos', 'gift', 'gift_outline', { content: collection(2003) }),
    ],
  }),
  ...categories.map(({ id, name, children }) => {
    const [icon, glyph] = ICONS[id]!;
    return entry(id, name, icon, glyph, {
      spotlight: id <= 9,
      children: children.map((child) =>
        entry(child.id, child.name, icon, glyph, { spotlight: SPOTLIGHTS.includes(child.id) }),
      ),
    });
  }),
  entry(903, 'Escolhas da casa', 'gift', 'gift_outline', {
    content: chosen(
      '103000',
      '302001',
      '502000',
      '603000',
      '702000',
      '802000',
      '1001000',
      '901000',
    ),
  }),
  entry(904, 'Guia do notebook', 'book', 'book_open_outline', {
    content: page('guia-do-notebook'),
  }),
];
