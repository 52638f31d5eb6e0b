import { CategoriesProducts } from './CategoriesProducts';
import type { ScreenProps } from '@/routes/params';

export function CategoriesPage({ route }: ScreenProps<'ProductCategories'>) {
  const { item, isContentACollection } = route.params;
  // Another entry begins with nothing of the one before.
  return (
    <CategoriesProducts
      key={`${item.id} ${item.name}`}
      item={item}
      isContentACollection={isContentACollection}
    />
  );
}
