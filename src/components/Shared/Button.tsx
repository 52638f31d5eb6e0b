import { Pressable, type PressableProps, StyleSheet } from 'react-native';
import { Text as KitText } from './Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  Text: string;
  /** For screen readers, where the text alone is ambiguous. It must contain the text. */
  label?: string;
  onPress?: PressableProps['onPress'];
  disable?: boolean;
}

export function Button({ Text, label, onPress, disable = false }: Props) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-disabled={disable}
      disabled={disable}
      onPress={onPress}
      style={({ pressed }) => [styles.box, disable && styles.disabled, pressed && styles.pressed]}
    >
      <KitText
        color={colors.white}
        family={fonts.semibold}
        size={fontSizes.subtitle}
        style={styles.label}
      >
        {Text}
      </KitText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: { padding: 12, borderRadius: 6, backgroundColor: colors.primaryColor },
  disabled: { backgroundColor: colors.grayText },
  pressed: { opacity: 0.7 },
  label: { textAlign: 'center' },
});
