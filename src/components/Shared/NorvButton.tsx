import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { drawWords } from './drawWords';
import { Text } from './Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/fontSizes';

interface Props extends Omit<PressableProps, 'children' | 'style' | 'disabled' | 'onPress'> {
  onPress?(): unknown;
  isPrimary?: boolean;
  disabled?: boolean;
  /** Drawn as disabled, yet it can be pressed: the press tells why. */
  looksDisabled?: boolean;
  isBusy?: boolean;
  borderRadius?: number;
  height?: number;
  /** As in a style sheet: "16px 0". */
  margin?: string | number;
  padding?: string | number;
  textColor?: string;
  textWeight?: TextStyle['fontWeight'];
  font?: string | number;
  fontFamily?: string;
  uppercase?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function NorvButton({
  isPrimary = true,
  disabled = false,
  looksDisabled = false,
  isBusy = false,
  borderRadius,
  height,
  margin,
  padding,
  textColor,
  textWeight,
  font,
  fontFamily,
  uppercase = true,
  style,
  children,
  ...props
}: Props) {
  const isGray = (disabled && !isBusy) || looksDisabled;
  const fill = isPrimary ? colors.greenLime : colors.white;
  const label = (text: ReactNode) => (
    <Text
      color={isGray ? colors.white : textColor || colors.white}
      size={font || fontSizes.button}
      weight={textWeight || '400'}
      family={fontFamily || fonts.text}
      style={[styles.label, uppercase && styles.uppercase]}
    >
      {text}
    </Text>
  );
  return (
    <Pressable
      accessibilityRole="button"
      aria-busy={isBusy}
      aria-disabled={isBusy || disabled}
      {...props}
      disabled={isBusy || disabled}
      style={({ pressed }) => [
        styles.button,
        { backgroundColor: isGray ? colors.grayText : fill },
        isGray && styles.gray,
        { borderRadius: borderRadius || 40, minHeight: height || 55, height },
        edges('margin', margin || '16px 0'),
        edges('padding', padding || (height ? 0 : '12px 16px')),
        pressed && styles.pressed,
        style,
      ]}
    >
      {isBusy && <ActivityIndicator size="small" color={textColor || colors.white} />}
      {drawWords(children, label)}
    </Pressable>
  );
}

/** "16px 0" as React Native takes it: the four sides by name. */
function edges(kind: 'margin' | 'padding', text: string | number): ViewStyle {
  const sizes = String(text).trim().split(/\s+/).map(parseFloat);
  const [top = 0, right = top, bottom = top, left = right] = sizes;
  return {
    [`${kind}Top`]: top,
    [`${kind}Right`]: right,
    [`${kind}Bottom`]: bottom,
    [`${kind}Left`]: left,
  };
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderWidth: 1,
    borderColor: colors.primaryColor,
  },
  gray: { borderColor: colors.grayText },
  pressed: { opacity: 0.7 },
  label: { flexShrink: 1, textAlign: 'center' },
  uppercase: { textTransform: 'uppercase' },
});
