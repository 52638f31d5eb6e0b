import { useNavigation } from '@react-navigation/native';
import { useContentRedirect } from '@/contexts/ContentRedirect/useContentRedirect';
import type { AppNavigation } from '@/navigation/params';
import type { MenuCategory } from '@/services/menuCategories';
import { BANNER_TYPES } from '@/utils/constants';

/** An entry of the menu leads to its content page or to its products. */
export function useOpenCategory() {
  const navigation = useNavigation<AppNavigation>();
  const { follow } = useContentRedirect();
  return (item: MenuCategory) => {
    const { type, value } = item.content?.[0] ?? {};
    if (type === BANNER_TYPES.CONTENT_PAGE) {
      follow({ type, value }, item);
      return;
    }
    const isContentACollection = type === BANNER_TYPES.COLLECTION;
    navigation.push('ProductCategories', {
      item,
      clickLocation: 'Menu',
      categoryName: item.name,
      itemTimeId: Date.now(),
      isChildren: item.parentId !== undefined,
      isCategory: true,
      isMoreLink: false,
      isContentACollection,
      collectionId: isContentACollection ? value : null,
    });
  };
}
