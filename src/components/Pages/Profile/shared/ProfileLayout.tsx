import type { ReactNode } from 'react';
import { Pressable, StyleSheet, useWindowDimensions } from 'react-native';
import { HeaderPaymentTitle } from '@/components/Shared/HeaderPaymentTitle';
import { Text } from '@/components/Shared/Text';
import { KeyboardAwareScrollView } from '@/platform/keyboard/KeyboardAwareScrollView';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/** The scrolling page of the profile screens. It keeps the focused field well above the keyboard. */
export function ProfileScroll({ children }: { children: ReactNode }) {
  const { height } = useWindowDimensions();
  return (
    <KeyboardAwareScrollView
      style={styles.page}
      contentContainerStyle={styles.content}
      bottomOffset={height / 3}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
    >
      {children}
    </KeyboardAwareScrollView>
  );
}

const SECTIONS = {
  'Dados pessoais': { icon: 'card-account-details-outline', size: 22 },
  'Dados e Privacidade': { icon: 'shield-account-variant-outline', size: 25 },
  Endereços: { icon: 'map-marker-radius-outline', size: 22 },
} as const;

export const SectionTitle = (props: { title: keyof typeof SECTIONS; children?: ReactNode }) => (
  <HeaderPaymentTitle
    {...props}
    {...SECTIONS[props.title]}
    color={colors.blackGray}
    hasBottomLine
  />
);

interface TextButtonProps {
  onPress(): unknown;
  isDestructive?: boolean;
  children: string;
}

/** A button drawn as text. Its touch area extends beyond the text without taking up space. */
export const TextButton = ({ onPress, isDestructive, children }: TextButtonProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={() => onPress()}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    <Text
      size={fontSizes.fixed.mediumText}
      family={fonts.semibold}
      color={isDestructive ? colors.feedback.errorText : colors.primaryColorDark}
    >
      {children}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { padding: 16, paddingBottom: 40 },
  button: { margin: -12, padding: 12 },
  pressed: { opacity: 0.6 },
});
