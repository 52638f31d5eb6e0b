import type { ComponentProps, ComponentRef } from 'react';
import { StyleSheet, TextInput as PlatformTextInput } from 'react-native';
import { MAX_TEXT_SCALE } from './textScale';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

export type TextInputHandle = ComponentRef<typeof PlatformTextInput>;

export interface TextInputProps extends ComponentProps<typeof PlatformTextInput> {
  /** The id of the validation message, for screen readers in a browser. */
  'aria-describedby'?: string;
  'aria-invalid'?: boolean;
}

/** The base text input, without label or border. */
export function TextInput({ style, ...props }: TextInputProps) {
  return (
    <PlatformTextInput
      maxFontSizeMultiplier={MAX_TEXT_SCALE}
      placeholderTextColor={colors.gray}
      {...props}
      style={[styles.input, style]}
    />
  );
}

const styles = StyleSheet.create({
  input: {
    // Without it a browser's input overflows a narrow box.
    minWidth: 0,
    color: colors.black,
    fontFamily: fonts.regular,
    // Mobile browsers zoom into inputs whose font size is below 16.
    fontSize: fontSizes.fixed.subtitle,
  },
});
