/*
 * Gives the screen the title from the route, if there is one, and hands the route's parameters on
 * to the listing.
 */
import { useEffect } from 'react';
import { CategoriesProducts } from './CategoriesProducts';
import type { ScreenProps } from '@/navigation/params';

export function CategoriesPage({ navigation, route }: ScreenProps<'ProductCategories'>) {
  const { item, title, availableProducts = [] } = route.params;
  useEffect(() => {
    if (title) navigation.setOptions({ title });
  }, [navigation, title]);

  // Other product ids under the same entry and title also make a new key.
  const products = availableProducts.map(({ productId }) => productId);
  // The key resets all listing state when another entry is opened.
  const key = [item.id, item.name, title, ...products].join(' ');
  return <CategoriesProducts key={key} {...route.params} />;
}
