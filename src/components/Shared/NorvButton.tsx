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
import { wrapStrings } from './wrapStrings';
import { Text } from './Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/** One number for all sides, or several in the order of CSS: [vertical, horizontal]. */
type Edges = number | number[];

interface Look {
  isPrimary?: boolean;
  borderRadius?: number;
  height?: number;
  margin?: Edges;
  padding?: Edges;
  textColor?: string;
  textWeight?: TextStyle['fontWeight'];
  font?: number;
  fontFamily?: string;
  uppercase?: boolean;
}

interface Variant extends Look {
  /** The label's colour when `isPrimary` is false. */
  secondaryTextColor?: string;
}

const RECTANGLE: Variant = {
  uppercase: false,
  margin: 0,
  borderRadius: 6,
  fontFamily: fonts.semibold,
  secondaryTextColor: colors.primaryColorDark,
};

const VARIANTS = {
  /** The default pill in sentence case: submits a form. */
  form: { uppercase: false, secondaryTextColor: colors.primaryColorDark },
  /** The default pill, unfilled. */
  outline: { isPrimary: false, secondaryTextColor: colors.primaryColorDark },
  /** The default pill with side margins: loads more at the end of a list. */
  listEnd: { margin: [16, 24] },
  /** A lower pill without margins, at the bottom of a sheet. */
  sheet: {
    uppercase: false,
    margin: 0,
    height: 48,
    font: fontSizes.fixed.subtitle,
    secondaryTextColor: colors.greenBadgeColor,
  },
  /** The main button of a dialog or of a page's footer. */
  action: {
    ...RECTANGLE,
    height: 48,
    font: fontSizes.fixed.subtitle,
    secondaryTextColor: colors.primaryColorLight,
  },
  /** One of several buttons in a row. */
  compact: { ...RECTANGLE, height: 40, font: fontSizes.fixed.mediumText },
  /** Beside a text field, with the field's height. */
  inline: {
    ...RECTANGLE,
    height: 48,
    font: fontSizes.fixed.text,
    borderRadius: 8,
    padding: [0, 16],
  },
  /** The purchase buttons of a product. */
  buy: { ...RECTANGLE, fontFamily: fonts.bold },
  /** An unfilled button inside a product card. */
  card: {
    ...RECTANGLE,
    isPrimary: false,
    height: 44,
    font: fontSizes.fixed.subtitle,
    fontFamily: fonts.heading,
  },
  /** Below an error message, as wide as its label. */
  retry: {
    uppercase: false,
    height: 44,
    padding: [0, 24],
    font: fontSizes.fixed.text,
    fontFamily: fonts.semibold,
  },
} satisfies Record<string, Variant>;

interface Props extends Look, Omit<PressableProps, 'children' | 'style' | 'disabled' | 'onPress'> {
  /** A named set of defaults for the props of `Look`. A prop that is passed overrides it. */
  variant?: keyof typeof VARIANTS;
  onPress?(): unknown;
  disabled?: boolean;
  /** Looks disabled but still calls `onPress`, which can then explain why. */
  looksDisabled?: boolean;
  isBusy?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function NorvButton({ variant, ...ownProps }: Props) {
  const defaults: Variant = variant ? VARIANTS[variant] : {};
  const {
    isPrimary = true,
    disabled = false,
    looksDisabled = false,
    isBusy = false,
    borderRadius,
    height,
    margin,
    padding,
    secondaryTextColor,
    textColor = isPrimary ? undefined : secondaryTextColor,
    textWeight,
    font,
    fontFamily,
    uppercase = true,
    style,
    children,
    ...props
  } = { ...defaults, ...ownProps };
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
        { borderRadius: borderRadius ?? 40, minHeight: height || 55, height },
        edges('margin', margin ?? [16, 0]),
        edges('padding', padding ?? (height ? 0 : [12, 16])),
        pressed && styles.pressed,
        style,
      ]}
    >
      {isBusy && <ActivityIndicator size="small" color={textColor || colors.white} />}
      {wrapStrings(children, label)}
    </Pressable>
  );
}

/** React Native's four style properties. */
function edges(kind: 'margin' | 'padding', sizes: Edges): ViewStyle {
  const [top = 0, right = top, bottom = top, left = right] = [sizes].flat();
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
