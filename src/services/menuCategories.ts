import { apiClient } from './http/apiClient';
import { environmentConstants } from '@/config/environmentConstants';

/** An entry of the shop's menu. */
export interface MenuCategory {
  id: number;
  name: string;
  /** A glyph of the icon font, its words joined by "_". */
  icon: string;
  children?: MenuCategory[];
  /** What the entry opens when it is no category of the catalogue. */
  content?: { categoryId?: string }[];
  /** Of a sub-category: the category that it stands under. */
  parentId?: number;
}

/** The menu's categories, each sub-category knowing its parent. */
export async function getMenuCategories(): Promise<MenuCategory[]> {
  const { data } = await apiClient.get<MenuCategory[]>(
    `${environmentConstants.ADMIN_API}/menu-categories`,
  );
  return data.map((category) => ({
    ...category,
    children: category.children?.map((child) => ({ ...child, parentId: category.id })),
  }));
}
