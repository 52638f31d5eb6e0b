/*
 * Renders a `Text` in the heading font, in dove gray when `textColor` is missing or empty.
 */
import type { TextProps } from 'react-native';
import { Text } from './Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';

interface Props extends TextProps {
  textColor?: string;
  fontSize?: number;
  letterSpacing?: number | string;
}

export function TextBold({ textColor, fontSize, letterSpacing, style, ...props }: Props) {
  // A `letterSpacing` of '0.5' becomes the number 0.5. The caller's `style` comes last, so it wins
  // over it.
  return (
    <Text
      {...props}
      family={fonts.heading}
      color={textColor || colors.doveGray}
      size={fontSize}
      style={[letterSpacing ? { letterSpacing: Number(letterSpacing) } : null, style]}
    />
  );
}
