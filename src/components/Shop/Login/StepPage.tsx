import type { ComponentProps, ReactNode } from 'react';
import { type ScrollViewProps, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Icon } from '@/components/Shared/Icon';
import { MessageFormError } from '@/components/Shared/MessageFormError';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import { KeyboardAwareScrollView } from '@/platform/keyboard/KeyboardAwareScrollView';
import { useKeyboardHeight } from '@/platform/keyboard/useKeyboardHeight';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

// The layout that the steps of the sign-up and of the password recovery share.

const FIELD_HEIGHT = 60;

interface Props extends Pick<ScrollViewProps, 'keyboardDismissMode'> {
  title: ReactNode;
  subtitle?: ReactNode;
  children: ReactNode;
}

/** Scrolls the focused field to a third of the way down the area above the keyboard. */
export function StepPage({ title, subtitle, children, ...props }: Props) {
  const keyboardHeight = useKeyboardHeight(true);
  const visibleHeight = useWindowDimensions().height - keyboardHeight;
  const bottomOffset = keyboardHeight ? (visibleHeight * 2) / 3 - FIELD_HEIGHT : 0;
  return (
    <KeyboardAwareScrollView
      {...props}
      style={styles.page}
      contentContainerStyle={[styles.content, { paddingBottom: Math.max(40, bottomOffset) }]}
      bottomOffset={Math.max(24, bottomOffset)}
      keyboardShouldPersistTaps="handled"
    >
      <View style={styles.header}>
        <Text accessibilityRole="header" family={fonts.heading} size={fontSizes.title}>
          {title}
        </Text>
        {subtitle ? (
          <Text size={fontSizes.mediumText} color={colors.blackGray}>
            {subtitle}
          </Text>
        ) : null}
      </View>
      {/* Browser password managers need a form element. */}
      <View role="form">{children}</View>
    </KeyboardAwareScrollView>
  );
}

/** While busy, a spinner replaces the label. */
export function StepButton({
  children,
  ...props
}: ComponentProps<typeof NorvButton> & { children: string }) {
  return (
    <NorvButton variant="action" margin={[16, 0]} accessibilityLabel={children} {...props}>
      {props.isBusy ? null : children}
    </NorvButton>
  );
}

/** Shown once the confirmation has been typed and differs from the password. */
export function PasswordMismatch(props: { password: string; passwordConfirm: string }) {
  if (!props.passwordConfirm || props.passwordConfirm === props.password) return null;
  return (
    <MessageFormError>
      <Icon set="community" name="information-outline" size={15} color={colors.punch} />
      {' Senhas não coincidem.'}
    </MessageFormError>
  );
}

export const EMAIL_INPUT = {
  keyboardType: 'email-address',
  autoComplete: 'email',
  autoCapitalize: 'none',
  autoCorrect: false,
} as const;

export const NEW_PASSWORD_INPUT = { isPassword: true, autoComplete: 'new-password' } as const;

export const stepStyles = StyleSheet.create({
  link: {
    color: colors.primaryColorDark,
    fontFamily: fonts.semibold,
    fontSize: fontSizes.smallText,
  },
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { padding: 24 },
  header: { gap: 8, marginBottom: 16 },
});
