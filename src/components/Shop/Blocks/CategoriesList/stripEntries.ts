import type { MenuCategory } from '@/services/catalogue/menuCategories';

/** An entry with this name opens the whole menu, even when it comes from the back end. */
export const ALL_CATEGORIES = 'Categorias';

export type StripEntry = Partial<MenuCategory> & Pick<MenuCategory, 'name'>;

/**
 * The "all categories" entry, then the highlighted top-level categories, then the highlighted sub-
 * categories.
 */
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
