import { MenuCard, MenuRow } from './MenuCard';
import { NamedMaterialIcon } from '@/components/Shared/Icon/NamedMaterialIcon';
import { useDrawerMenu } from '@/contexts/DrawerMenu/DrawerMenuProvider';
import type { MenuCategory } from '@/services/catalogue/menuCategories';
import { colors } from '@/theme/colors';

export function CategoriesMenu() {
  const categoriesMenu = useDrawerMenu((menu) => menu.categoriesMenu);
  const navigationOption = useDrawerMenu((menu) => menu.navigationOption);

  const openListing = (item: MenuCategory) => () => {
    const [first] = item.content ?? [];
    const isContentACollection = first !== undefined && !first.categoryId;
    const params = { item, isCategory: true, isMoreLink: false, isContentACollection };
    navigationOption.navigate?.('home', { screen: 'ProductCategories', params });
  };

  return categoriesMenu.map((category) => (
    <MenuCard
      key={category.name}
      title={category.name}
      icon={
        <NamedMaterialIcon
          name={(category.icon ?? '').replace('_', '-')}
          size={25}
          color={colors.cloudy}
        />
      }
      onPress={openListing(category)}
    >
      {category.children?.length
        ? category.children.map((child) => (
            <MenuRow key={child.id} title={child.name} onPress={openListing(child)} />
          ))
        : undefined}
    </MenuCard>
  ));
}
