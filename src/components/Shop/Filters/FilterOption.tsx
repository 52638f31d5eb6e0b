import { Pressable, StyleSheet, View } from 'react-native';
import type { SheetOption } from './FilterSheet';
import { filterLayout } from './filterLayout';
import { singleWordFitAttrs } from './singleWordFitAttrs';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/** A row with a label and a check box at its right. */
export function FilterOption({ label, isMarked, onPress }: SheetOption) {
  return (
    <Pressable
      accessibilityRole="checkbox"
      aria-checked={isMarked}
      style={({ pressed }) => [filterLayout.option, pressed && styles.pressed]}
      onPress={onPress}
    >
      <Text
        {...singleWordFitAttrs({ children: label })}
        style={[styles.label, isMarked && styles.marked]}
      >
        {label}
      </Text>
      <View style={[styles.box, isMarked && styles.ticked]}>
        {isMarked && <Icon set="feather" name="check" size={12} color={colors.white} />}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pressed: { backgroundColor: colors.lightGray },
  // Without `minWidth` a browser doesn't break a long word, which pushes the box out of the sheet.
  label: {
    flexShrink: 1,
    minWidth: 0,
    color: colors.subtitle,
    fontSize: fontSizes.fixed.mediumText,
  },
  marked: { fontFamily: fonts.semibold },
  box: {
    width: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.primaryColor,
    borderRadius: 4,
  },
  ticked: { backgroundColor: colors.primaryColor },
});
