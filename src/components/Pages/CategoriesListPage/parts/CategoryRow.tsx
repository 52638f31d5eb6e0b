import { useState } from 'react';
import { LayoutAnimation, Pressable, StyleSheet, View } from 'react-native';
import { CategoryPicture } from './CategoryPicture';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import type { MenuCategory } from '@/services/catalogue/menuCategories';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  category: MenuCategory;
  onOpen(category: MenuCategory): void;
}

const SPRING = {
  duration: 700,
  create: { type: 'spring', springDamping: 1, property: 'scaleY' },
  update: { type: 'spring', springDamping: 1 },
  delete: { type: 'easeOut', property: 'opacity' },
} as const;

/** A menu category. Its name opens it; the rest of the row toggles its sub-categories. */
export function CategoryRow({ category, onOpen }: Props) {
  const [isUnfolded, setIsUnfolded] = useState(false);
  const { name, children = [] } = category;
  const isExpandable = children.length > 0 || name.toLowerCase() === 'notebook';

  function toggle() {
    LayoutAnimation.configureNext(SPRING);
    setIsUnfolded(!isUnfolded);
  }

  return (
    <View>
      <View style={styles.row}>
        <Name category={category} isWide={!isExpandable} onOpen={onOpen} />
        {isExpandable && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`Subcategorias de ${name}`}
            aria-expanded={isUnfolded}
            style={styles.toggle}
            onPress={toggle}
          >
            <Icon
              set="feather"
              name={isUnfolded ? 'chevron-down' : 'chevron-right'}
              size={32}
              color={colors.black}
            />
          </Pressable>
        )}
      </View>
      {isUnfolded &&
        children.map((child) => (
          <View key={child.id} style={[styles.row, styles.child]}>
            <Name isWide category={child} onOpen={onOpen} />
          </View>
        ))}
    </View>
  );
}

const Name = ({ category, isWide, onOpen }: Props & { isWide: boolean }) => (
  <Pressable
    accessibilityRole="link"
    style={({ pressed }) => [styles.name, isWide && styles.wide, pressed && styles.pressed]}
    onPress={() => onOpen(category)}
  >
    <CategoryPicture {...category} />
    <Text style={styles.text}>{category.name}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', minHeight: 64, backgroundColor: colors.white },
  child: { marginTop: 2, paddingLeft: 40 },
  name: { flexDirection: 'row', flexShrink: 1, alignItems: 'center', gap: 12, padding: 16 },
  wide: { flex: 1 },
  pressed: { opacity: 0.6 },
  text: {
    flexShrink: 1,
    color: colors.black,
    fontFamily: fonts.heading,
    fontSize: fontSizes.subtitle,
  },
  toggle: { flex: 1, minWidth: 64, alignItems: 'flex-end', justifyContent: 'center', padding: 16 },
});
