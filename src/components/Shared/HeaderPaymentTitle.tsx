/*
 * Renders a heading row: an optional icon or drawing, the title, and the caller's children pushed
 * to the far end. The title is cut to one line unless `multiline` is set, and it shrinks first to
 * leave room for the children.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, type GlyphName } from './Icon';
import { Text } from './Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  icon?: GlyphName<'community'>;
  /**
   * Size and colour apply to `icon` only; a custom drawing brings its own.
   */
  size?: number;
  color?: string;
  title: string;
  /** Lets a long title wrap. */
  multiline?: boolean;
  hasBottomLine?: boolean;
  /** With `iconSvg`, `svg` is rendered instead of the icon. */
  iconSvg?: boolean;
  /**
   * Ignored unless `iconSvg` is set. With the flag but no drawing, an empty box with its margin
   * remains.
   */
  svg?: ReactNode;
  children?: ReactNode;
}

export function HeaderPaymentTitle(props: Props) {
  const { icon, size, color, title, multiline, hasBottomLine, iconSvg, svg, children } = props;
  return (
    <View style={[styles.row, hasBottomLine && styles.line]}>
      {iconSvg && <View style={styles.drawing}>{svg}</View>}
      {!iconSvg && icon && <Icon set="community" name={icon} size={size} color={color} />}
      <Text
        accessibilityRole="header"
        numberOfLines={multiline ? undefined : 1}
        color={colors.blackGray}
        family={fonts.heading}
        size={fontSizes.mediumText}
        style={styles.title}
      >
        {title}
      </Text>
      <View style={styles.end}>{children}</View>
    </View>
  );
}

/**
 * The automatic left margin of `end` takes up the free space, which keeps the children at the
 * right edge even beside a short title.
 */
const styles = StyleSheet.create({
  row: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: 8,
    paddingBottom: 4,
  },
  line: { borderBottomWidth: 1, borderBottomColor: colors.grayText },
  drawing: { margin: 5 },
  title: { flexShrink: 1, marginLeft: 8 },
  end: { marginLeft: 'auto' },
});
