/*
 * Renders a short text in a coloured box and makes sure that screen readers hear it. `variant`
 * picks the icon and colours from a table, while `role` separately decides how urgently the text
 * is announced. The box becomes pressable only if a handler is passed. On iOS an effect announces
 * the text, in addition to the live region set on the box.
 */
import { type ComponentRef, type Ref, useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from './Icon';
import { Text } from './Text';
import { IS_IOS } from '@/platform/isIos';
import { screenReader } from '@/platform/screenReader';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

const { feedback } = colors;

/**
 * The keys are also the allowed values of `variant`, so a new entry here extends the prop. `as
 * const` keeps the icon names as literals instead of widening them to `string`.
 */
const VARIANTS = {
  danger: {
    icon: 'close-circle',
    iconColor: feedback.dangerBorder,
    box: { borderColor: feedback.dangerBorder, backgroundColor: feedback.dangerBackground },
  },
  alert: {
    icon: 'alert-circle',
    iconColor: feedback.alertBorder,
    box: { borderColor: feedback.alertBorder, backgroundColor: feedback.alertBackground },
  },
  success: {
    icon: 'check-circle',
    iconColor: feedback.successIcon,
    box: { borderColor: colors.greenLime, backgroundColor: feedback.successBackground },
  },
} as const;

interface Props {
  variant: keyof typeof VARIANTS;
  /** Screen readers announce an "alert" at once, and a "status" when they are idle. */
  role?: 'alert' | 'status';
  /** Makes the whole box a button. */
  onPress?(): void;
  /** The box's view, for `screenReader.focus`. */
  ref?: Ref<ComponentRef<typeof View>>;
  /**
   * A plain string, because the effect passes it to the screen reader and compares it by value
   * between renders.
   */
  children: string;
}

/** A bordered notice with an icon. */
export function Message({ variant, role = 'alert', onPress, ref, children }: Props) {
  const { icon, iconColor, box } = VARIANTS[variant];
  const isAlert = role === 'alert';
  const Box = onPress ? Pressable : View;
  // A "status" gets the role `text`. With `onPress` the role is `button` in both cases, and the
  // urgency remains only in `aria-live`.
  const staticRole = isAlert ? 'alert' : 'text';

  // Runs on mount and when the text changes. Rendering the same text again, even with another
  // variant, announces nothing.
  useEffect(() => {
    if (IS_IOS) screenReader.announce(children);
  }, [children]);

  return (
    <Box
      ref={ref}
      accessible
      accessibilityRole={onPress ? 'button' : staticRole}
      // eslint-disable-next-line no-restricted-syntax -- The effect above announces the text on iOS.
      aria-live={isAlert ? 'assertive' : 'polite'}
      {...(onPress && { onPress })}
      style={[styles.box, box]}
    >
      <Icon set="community" name={icon} size={18} color={iconColor} />
      <Text style={styles.text}>{children}</Text>
    </Box>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderRadius: 8,
  },
  text: {
    flex: 1,
    color: feedback.text,
    fontFamily: fonts.semibold,
    fontSize: fontSizes.fixed.text,
    lineHeight: 22,
  },
});
