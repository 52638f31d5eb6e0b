import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { stripEntries } from '../../Blocks/CategoriesList/stripEntries';
import { ChipRow, type ChipRowProps } from './ChipRow';
import { handleRequestError } from '@/components/Shared/messages';
import { Shimmer } from '@/components/Shared/Shimmer';
import { Text } from '@/components/Shared/Text';
import type { AppNavigation } from '@/navigation/params';
import {
  type Category,
  getMenuCategories,
  MENU_CATEGORIES_ERROR,
  type MenuCategory,
} from '@/services/catalogue/menuCategories';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { clock } from '@/utils/clock';

interface Props extends ChipRowProps {
  isHome?: boolean;
  onPressKitLook?: boolean;
  refreshContent?(): void;
}

/** Chips for the whole category menu, highlighted entries first. Each opens its listing. */
export function MenuChips({ isHome, onPressKitLook = false, refreshContent, ...row }: Props) {
  const navigation = useNavigation<AppNavigation>();
  const [categories, setCategories] = useState<Category[]>();
  useFocusEffect(
    useCallback(() => {
      getMenuCategories().then(
        (menu) => setCategories(inOrder(menu)),
        () => handleRequestError(MENU_CATEGORIES_ERROR),
      );
    }, []),
  );

  function open(item?: Category) {
    if (!item) return refreshContent?.();
    const [first] = item.content ?? [];
    const isContentACollection = first !== undefined && !first.categoryId;
    const params = {
      item,
      clickLocation: 'HighlightHome',
      categoryName: item.name,
      itemTimeId: clock.now(),
      isChildren: false,
      isCategory: true,
      isMoreLink: false,
      isKitLook: onPressKitLook,
      isContentACollection,
      collectionId: isContentACollection ? first.value : undefined,
    };
    navigation.navigate('homepage', {
      screen: 'home',
      params: { screen: 'ProductCategories', params },
    });
  }

  return (
    <>
      {isHome && (
        <Text accessibilityRole="header" style={styles.title}>
          Explore por categoria
        </Text>
      )}
      {categories ? (
        <ChipRow {...row} categories={categories} onChoose={open} />
      ) : (
        isHome && <Placeholder />
      )}
    </>
  );
}

const inOrder = (menu: MenuCategory[]) => {
  const [, ...highlights] = stripEntries(menu);
  return [...highlights, ...menu.filter(({ spotlight }) => !spotlight)] as Category[];
};

const Placeholder = () => (
  <View style={styles.places}>
    {Array.from({ length: 7 }, (_, at) => (
      <Shimmer key={at} width={62} height={75} radius={5} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  title: {
    padding: 16,
    color: colors.blackGray,
    fontFamily: fonts.heading,
    fontSize: fontSizes.fixed.sectionTitle,
  },
  places: { flexDirection: 'row', gap: 8, paddingHorizontal: 16, overflow: 'hidden' },
});
