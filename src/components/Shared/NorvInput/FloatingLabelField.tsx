import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { sayInstead } from '../sayInstead';
import { Text } from '../Text';
import { TextInput, type TextInputProps } from '../TextInput';
import { keepCaret } from './keepCaret';
import { applyMask, showMasked } from './mask';
import { PasswordEye } from './PasswordEye';
import { SensitiveView } from '@/analytics/sessionRecording';
import { useCustomerState } from '@/stores/useCustomerState';
import { fonts } from '@/theme/fonts';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

export interface FloatingLabelProps extends Omit<TextInputProps, 'onChange'> {
  label?: string;
  /** Adds a red asterisk to the label. */
  required?: boolean;
  /** The placeholder of the empty field. */
  hint?: string;
  /** "999.999.999-99": every digit stands for a digit. `maxLength` then counts digits. */
  mask?: string;
  /** The caller formats the digits itself during typing. */
  isFormatted?: boolean;
  isPassword?: boolean;
  showIcon?: ReactNode;
  hideIcon?: ReactNode;
  /** Rendered at the right end of the box. */
  rightComponent?: ReactNode;
  /** Shows how many characters of `maxLength` are left. */
  countdown?: boolean;
  /** Forces the focused look. */
  isFocused?: boolean;
  hasError?: boolean;
  boxStyle?: StyleProp<ViewStyle>;
}

/** Once the eye reveals a password, the keyboard would otherwise correct it and learn it. */
const PASSWORD_KEYBOARD = { autoCapitalize: 'none', autoCorrect: false } as const;

/** A bordered text field with its label on the top border. */
export function FloatingLabelField({
  label,
  required,
  hint,
  mask,
  isFormatted = Boolean(mask),
  isPassword,
  showIcon,
  hideIcon,
  rightComponent,
  countdown,
  isFocused,
  hasError,
  boxStyle,
  value,
  maxLength,
  onChangeText,
  onFocus,
  onBlur,
  style,
  ...props
}: FloatingLabelProps) {
  const [hasFocus, setHasFocus] = useState(false);
  const [isShown, setIsShown] = useCustomerState(false);
  const stateColor = hasFocus || isFocused ? colors.doveGray : colors.blackGray;
  // The eye reveals a password, which a session recording would then show.
  const Box = isPassword ? SensitiveView : View;
  return (
    <Box style={[styles.box, boxStyle]}>
      <TextInput
        accessibilityLabel={label}
        aria-invalid={hasError}
        aria-required={required}
        placeholder={hint}
        placeholderTextColor={colors.inputBorder}
        secureTextEntry={isPassword && !isShown}
        {...(isPassword && PASSWORD_KEYBOARD)}
        {...props}
        style={[style, isPassword && styles.besideEye]}
        value={mask && value ? showMasked(value, mask) : value}
        maxLength={mask ? undefined : maxLength}
        onChange={isFormatted ? keepCaret : undefined}
        onChangeText={(text) => onChangeText?.(mask ? applyMask(text, mask, maxLength) : text)}
        onFocus={(event) => {
          setHasFocus(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setHasFocus(false);
          onBlur?.(event);
        }}
      />
      {isPassword && (
        <PasswordEye {...{ isShown, showIcon, hideIcon }} onPress={() => setIsShown(!isShown)} />
      )}
      {rightComponent}
      {label ? (
        <Text
          aria-hidden
          numberOfLines={1}
          style={[
            styles.onBorder,
            styles.label,
            { color: hasError ? colors.feedback.errorText : stateColor },
          ]}
        >
          {label}
          {required && <Text color={colors.feedback.errorText}> *</Text>}
        </Text>
      ) : null}
      {countdown && maxLength ? (
        <Text
          {...sayInstead(`${maxLength - (value?.length ?? 0)} caracteres restantes`)}
          style={[styles.onBorder, styles.countdown]}
        >
          {maxLength - (value?.length ?? 0)}
        </Text>
      ) : null}
    </Box>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row' },
  // The eye lies on the input, so that the focus ring of a browser surrounds both.
  besideEye: { paddingRight: 38 },
  onBorder: {
    position: 'absolute',
    paddingHorizontal: 4,
    backgroundColor: colors.white,
    fontFamily: fonts.regular,
    pointerEvents: 'none',
  },
  label: { top: -11, left: 8, maxWidth: '94%', fontSize: fontSizes.fixed.subtitle, lineHeight: 20 },
  countdown: {
    right: 8,
    bottom: -9,
    color: colors.blackGray,
    fontSize: fontSizes.fixed.caption,
    lineHeight: 16,
  },
});
