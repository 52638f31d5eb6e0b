import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  label: string;
  /** What is applied, shown below the label. */
  choice?: string;
  isIconLast?: boolean;
  onPress?(): void;
  /** The icon. */
  children: ReactNode;
}

/** A button of the bar above a listing. */
export const FilterBarButton = ({ label, choice, isIconLast, onPress, children }: Props) => (
  <Pressable
    accessibilityRole="button"
    style={({ pressed }) => [
      styles.button,
      isIconLast && styles.iconLast,
      pressed && styles.pressed,
    ]}
    onPress={onPress}
  >
    {children}
    <View>
      <Text style={styles.label}>{label}</Text>
      {choice && <Text style={styles.choice}>{choice}</Text>}
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 16,
  },
  iconLast: { flexDirection: 'row-reverse' },
  pressed: { opacity: 0.6 },
  label: { color: colors.subtitle, fontFamily: fonts.semibold, fontSize: fontSizes.fixed.subtitle },
  choice: { color: colors.subtitle, fontSize: fontSizes.fixed.caption },
});
