import { Pressable, StyleSheet } from 'react-native';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes, lengths } from '@/theme/sizes';

interface Props {
  /** A single character. */
  title: string;
  label: string;
  onPress(): void;
}

export const QuantityButton = ({ title, label, onPress }: Props) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    hitSlop={{ top: 6, bottom: 6 }}
    onPress={onPress}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    <Text style={styles.sign}>{title}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    width: lengths[38],
    height: lengths[38],
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: colors.lightGray,
  },
  pressed: { backgroundColor: colors.lightGreen },
  sign: { fontFamily: fonts.semibold, fontSize: fontSizes.sectionTitle, lineHeight: lengths[24] },
});
