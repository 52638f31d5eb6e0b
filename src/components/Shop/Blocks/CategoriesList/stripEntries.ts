import type { MenuCategory } from '@/services/menuCategories';

/** Opens the whole menu; also what an editor calls by this name. */
export const ALL_CATEGORIES = 'Categorias';

export type StripEntry = Partial<MenuCategory> & Pick<MenuCategory, 'name'>;

/** What the home shows of the menu: the way to all of it, then the highlights, top ones first. */
export function stripEntries(menu: MenuCategory[]): StripEntry[] {
  if (!menu.length) return [];
  const isHighlight = ({ spotlight }: MenuCategory) => spotlight;
  return [
    { name: ALL_CATEGORIES },
    ...menu.filter(isHighlight),
    ...menu.flatMap(({ id, name, children = [] }) =>
      children.filter(isHighlight).map((child) => ({ ...child, parentId: id, parentName: name })),
    ),
  ];
}
