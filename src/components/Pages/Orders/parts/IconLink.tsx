/*
 * A pressable text with an icon beside it, and a preset of it for card footers. Both share one
 * style sheet, and the caller's style is applied last.
 */
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Bold } from './Section';
import { type Glyph, Icon } from '@/components/Shared/Icon';
import { colors } from '@/theme/colors';

/** The primary colour is too light for small text. */
export const LINK_COLOR = colors.primaryColorDark;

interface Props {
  text: string;
  icon: Glyph;
  onPress(): void;
  role?: 'link' | 'button';
  isIconFirst?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * `hitSlop` adds 6 above and below the minimum height of 32, so a touch area at least 44 high
 * responds. Since `style` comes last, the footer's minimum height of 46 replaces the 32.
 */
export function IconLink({ text, icon, onPress, role = 'link', isIconFirst, style }: Props) {
  return (
    <Pressable
      accessibilityRole={role}
      onPress={onPress}
      hitSlop={6}
      style={({ pressed }) => [
        styles.link,
        isIconFirst && styles.reversed,
        pressed && styles.pressed,
        style,
      ]}
    >
      <Bold color={LINK_COLOR}>{text}</Bold>
      <Icon {...icon} size={18} color={LINK_COLOR} />
    </Pressable>
  );
}

/** The link across the bottom of a card. */
export const FooterLink = (props: Pick<Props, 'text' | 'onPress'>) => (
  <IconLink {...props} icon={{ set: 'feather', name: 'arrow-right' }} style={styles.footer} />
);

/**
 * Reversing the row puts the icon first without changing the order of the children.
 */
const styles = StyleSheet.create({
  link: { flexDirection: 'row', flexShrink: 1, alignItems: 'center', gap: 6, minHeight: 32 },
  reversed: { flexDirection: 'row-reverse' },
  pressed: { opacity: 0.6 },
  footer: { justifyContent: 'center', minHeight: 46 },
});
