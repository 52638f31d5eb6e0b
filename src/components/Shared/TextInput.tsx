import type { ComponentProps, ComponentRef } from 'react';
import { StyleSheet, TextInput as PlatformTextInput } from 'react-native';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';

/** What a screen holds of a field, to move the focus to it. */
export type TextInputHandle = ComponentRef<typeof PlatformTextInput>;

export interface TextInputProps extends ComponentProps<typeof PlatformTextInput> {
  /** The id of the message that tells what is wrong, for a browser's screen reader. */
  'aria-describedby'?: string;
  'aria-invalid'?: boolean;
}

/** The plain text field of every screen, without label or border. */
export function TextInput({ style, ...props }: TextInputProps) {
  return (
    <PlatformTextInput
      maxFontSizeMultiplier={1.2}
      placeholderTextColor={colors.gray}
      {...props}
      style={[styles.input, style]}
    />
  );
}

// A phone's browser zooms into fields whose text is smaller than 16.
const styles = StyleSheet.create({
  input: { color: colors.black, fontFamily: fonts.regular, fontSize: 16 },
});
