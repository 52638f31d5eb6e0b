import { useNavigation } from '@react-navigation/native';
import { EVENT_VIEW_SUBCATEGORY, trackEvent } from '@/analytics/attributionBridge';
import { useContentRedirect } from '@/contexts/ContentRedirect/useContentRedirect';
import type { AppNavigation } from '@/navigation/params';
import type { MenuCategory } from '@/services/catalogue/menuCategories';
import { clock } from '@/utils/clock';
import { BANNER_TYPES } from '@/utils/constants';

/** Returns the tap handler of a menu entry, which opens its content page or its listing. */
export function useOpenCategory() {
  const navigation = useNavigation<AppNavigation<'CategoriesList'>>();
  const { follow } = useContentRedirect();
  return (item: MenuCategory) => {
    // After the first tap of a double tap, the menu is no longer the focused screen.
    if (!navigation.isFocused()) return;
    trackEvent(EVENT_VIEW_SUBCATEGORY, { id: item.id, name: item.name });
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
      itemTimeId: clock.now(),
      isChildren: item.parentId !== undefined,
      isCategory: true,
      isMoreLink: false,
      isContentACollection,
      collectionId: isContentACollection ? value : null,
    });
  };
}
