import type { TextProps } from 'react-native';
import { Text } from './Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { scaled } from '@/theme/fontSizes';

interface Props extends TextProps {
  textColor?: string;
  /** The size in the reference window; scaled like the theme's sizes. */
  fontSize?: number;
  letterSpacing?: number | string;
}

export function TextBold({ textColor, fontSize, letterSpacing, style, ...props }: Props) {
  return (
    <Text
      {...props}
      family={fonts.heading}
      color={textColor || colors.doveGray}
      size={fontSize && scaled(fontSize)}
      style={[letterSpacing ? { letterSpacing: Number(letterSpacing) } : null, style]}
    />
  );
}
