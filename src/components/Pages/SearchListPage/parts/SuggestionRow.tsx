import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { type GlyphName, Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

interface Props {
  icon: GlyphName<'feather'>;
  text: string;
  onPress(): void;
  /** An extra button at the end of the row. */
  children?: ReactNode;
}

/** A row of the suggestion list or the recent-products list. */
export const SuggestionRow = ({ icon, text, onPress, children }: Props) => (
  <View style={styles.row}>
    <Pressable
      accessibilityRole="button"
      style={({ pressed }) => [styles.touch, pressed && styles.pressed]}
      onPress={onPress}
    >
      <Icon set="feather" name={icon} size={18} color={colors.grayText} />
      <Text numberOfLines={2} style={styles.text}>
        {text}
      </Text>
    </Pressable>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 52,
    flexDirection: 'row',
    borderBottomWidth: 1,
    borderColor: colors.alto,
  },
  touch: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 16,
  },
  pressed: { opacity: 0.6 },
  text: { flexShrink: 1, color: colors.tundora, fontSize: fontSizes.fixed.subtitle },
});
