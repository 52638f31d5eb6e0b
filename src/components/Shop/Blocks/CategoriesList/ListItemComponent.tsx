/*
 * Draws one category of the strip as a pressable column, with the icon in a lime circle and the
 * name on one line below. It hands the whole entry back through `onPress`, so a parent can share a
 * single callback among all its items.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CategoryIcon } from './CategoryIcon';
import type { StripEntry } from './stripEntries';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  entry: StripEntry;
  theme?: string;
  /**
   * Should keep its identity between renders, or `memo` no longer saves any.
   */
  onPress(entry: StripEntry): void;
}

/** A category as a round button with its name below. */
export const ListItemComponent = memo(function ListItemComponent({ entry, theme, onPress }: Props) {
  // Trimmed and lower-cased first, so " Mais Vendidos " matches too. The wide style then replaces
  // the minimum width of 84 with 96 and the side padding of 6 with 2, while the maximum of 160
  // still holds.
  const isWide = entry.name.trim().toLowerCase() === 'mais vendidos';
  return (
    <Pressable
      accessibilityRole="button"
      style={({ pressed }) => [styles.item, isWide && styles.wide, pressed && styles.pressed]}
      onPress={() => onPress(entry)}
    >
      <View style={styles.circle}>
        <CategoryIcon {...entry} />
      </View>
      <Text
        numberOfLines={1}
        allowFontScaling={false}
        style={[styles.name, theme === 'dark' && styles.onDark]}
      >
        {entry.name}
      </Text>
    </Pressable>
  );
});

/**
 * Half of it is the corner radius, 64 / 2 = 32, which turns the square into a circle.
 */
const CIRCLE = 64;

const styles = StyleSheet.create({
  // Grows with a long name, which stays on one line. The padding separates two long names.
  item: { minWidth: 84, maxWidth: 160, alignItems: 'center', gap: 8, paddingHorizontal: 6 },
  wide: { minWidth: 96, paddingHorizontal: 2 },
  pressed: { opacity: 0.95 },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: CIRCLE / 2,
    backgroundColor: colors.greenLime,
  },
  name: {
    color: colors.black,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.text,
    lineHeight: 16,
    textAlign: 'center',
  },
  onDark: { color: colors.white },
});
