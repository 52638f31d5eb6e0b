/** The tree of the catalogue; the menu shows the same ids (menu.ts). */
export interface Category {
  id: number;
  name: string;
  children: { id: number; name: string }[];
}

/**
 * Takes each child as a pair: `[11, 'Dia a dia']` becomes `{ id: 11, name: 'Dia a dia' }`.
 */
const category = (id: number, name: string, ...children: [id: number, name: string][]) => ({
  id,
  name,
  children: children.map(([childId, childName]) => ({ id: childId, name: childName })),
});

/**
 * A new top category also needs an entry in `sheets` before a product line can use it.
 */
export const categories: Category[] = [
  category(1, 'Notebooks', [11, 'Dia a dia'], [12, 'Gamer'], [13, 'Trabalho'], [14, '2 em 1']),
  category(2, 'Desktops', [21, 'Torre gamer'], [22, 'Compactos'], [23, 'Tudo em um']),
  category(3, 'Monitores', [31, 'Monitor gamer'], [32, 'Escritório'], [33, 'Ultrawide']),
  category(4, 'Projetores', [41, 'Portáteis'], [42, 'Cinema em casa']),
  category(5, 'Cadeiras', [51, 'Cadeira gamer'], [52, 'Cadeira de escritório']),
  category(6, 'Teclados', [61, 'Mecânicos'], [62, 'Sem fio']),
  category(7, 'Mouses', [71, 'Mouse gamer'], [72, 'Mouse sem fio']),
  category(8, 'Headsets', [81, 'Headset gamer'], [82, 'Headset para chamadas']),
  category(9, 'Mochilas', [91, 'Urbanas'], [92, 'Executivas']),
  category(10, 'Luminárias', [101, 'De mesa'], [102, 'Barras de luz']),
  category(11, 'Mousepads', [111, 'Compacto'], [112, 'Extra grande']),
];

/**
 * Keyed by the child's id alone, so no two sub-categories may share one; the later would silently
 * replace the earlier. Top ids are not keys here, which is why 11 can be both 'Mousepads' and 'Dia
 * a dia'.
 */
const branches = new Map(
  categories.flatMap((top) => top.children.map((child) => [child.id, { top, child }] as const)),
);

/** A sub-category with its parent. */
export function branchOf(id: number) {
  const branch = branches.get(id);
  // A line with a wrong sub-category stops the generation here instead of yielding a product
  // without a category.
  if (!branch) throw new Error(`No sub-category ${id}`);
  return branch;
}
