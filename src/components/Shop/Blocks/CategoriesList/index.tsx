/*
 * Shows the highlighted menu categories as a side-scrolling strip and opens the one that is
 * pressed. The menu comes from the category store, `stripEntries` turns it into a flat list, and
 * each item hands its entry to the one callback from `useOpenCategory`. That callback leads to the
 * full category list, to a content page or to the products of the category.
 */
import { useNavigation } from '@react-navigation/native';
import { useCallback, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ListItemComponent } from './ListItemComponent';
import { ALL_CATEGORIES, type StripEntry, stripEntries } from './stripEntries';
import { SideScroll } from '@/components/Shared/SideScroll';
import { useContentRedirect } from '@/contexts/ContentRedirect/useContentRedirect';
import type { AppNavigation } from '@/navigation/params';
import { pushOnce } from '@/navigation/pushOnce';
import type { MenuCategory } from '@/services/catalogue/menuCategories';
import { useCategory } from '@/stores/useCategory';
import { clock } from '@/utils/clock';
import { BANNER_TYPES } from '@/utils/constants';

/** A horizontal strip of the menu's highlighted categories. */
export function CategoriesList({ theme }: { theme?: string }) {
  const menu = useCategory(({ categoryObj }) => categoryObj);
  // Keeps the same entry objects until the menu changes, so the memoised items can skip a render.
  const entries = useMemo(() => stripEntries(menu), [menu]);
  const open = useOpenCategory();
  // An empty menu gives no entries at all, not even "all categories", and the strip then takes no
  // space.
  if (!entries.length) return null;
  return (
    <View style={styles.strip}>
      <SideScroll label="Categorias" inset={8}>
        {entries.map((entry, at) => (
          <ListItemComponent key={at} entry={entry} theme={theme} onPress={open} />
        ))}
      </SideScroll>
    </View>
  );
}

function useOpenCategory() {
  const navigation = useNavigation<AppNavigation>();
  const { follow } = useContentRedirect();
  return useCallback(
    (entry: StripEntry) => {
      if (entry.name === ALL_CATEGORIES) {
        pushOnce(navigation, 'CategoriesList');
        return;
      }
      // Only the first content decides. Without one both are undefined, and the entry falls
      // through to the product list.
      const { type, value } = entry.content?.[0] ?? {};
      if (type === BANNER_TYPES.CONTENT_PAGE) {
        follow({ type, value }, entry);
        return;
      }
      // Only a collection passes its `value` on as `collectionId`; for other types, or an empty
      // value, the id is null.
      const isContentACollection = type === BANNER_TYPES.COLLECTION;
      navigation.navigate('homepage', {
        screen: 'home',
        params: {
          screen: 'ProductCategories',
          params: {
            clickLocation: 'HighlightHome',
            isChildren: false,
            itemTimeId: clock.now(),
            isCategory: true,
            isMoreLink: false,
            categoryName: entry.name,
            item: entry as MenuCategory,
            isKitLook: false,
            isContentACollection,
            collectionId: (isContentACollection && value) || null,
          },
        },
      });
    },
    [follow, navigation],
  );
}

const styles = StyleSheet.create({ strip: { paddingVertical: 8 } });
