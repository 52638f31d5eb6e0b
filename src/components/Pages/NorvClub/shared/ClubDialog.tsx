/*
 * Provides the common frame of the club's dialogs, a card with an optional close icon above
 * scrolling content, and the centred texts and the borderless button used in and around it. The
 * parent decides when the dialog exists, since it is drawn as visible whenever it is rendered.
 */
import type { ComponentProps, ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CloseButton } from '@/components/Shared/CloseButton';
import { Dialog } from '@/components/Shared/Dialog';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  label: string;
  /**
   * Without the icon the header still keeps its height of 24, and onClose stays reachable through
   * the dialog's back action.
   */
  hasCloseIcon?: boolean;
  onClose(): void;
  children: ReactNode;
}

/** The dialog of the rewards and objectives tabs. Render it only while it is open. */
export const ClubDialog = ({ label, hasCloseIcon = true, onClose, children }: Props) => (
  <Dialog visible label={label} onBack={onClose} style={styles.card}>
    <View style={styles.header}>{hasCloseIcon && <CloseButton onPress={onClose} />}</View>
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      {children}
    </ScrollView>
  </Dialog>
);

export const DialogTitle = ({ children }: { children: string }) => (
  <Text accessibilityRole="header" style={styles.title}>
    {children}
  </Text>
);

export const DialogText = ({ children }: { children: string }) => (
  <Text style={styles.text}>{children}</Text>
);

/**
 * The caller's props are spread last and so override the defaults. A style passed in replaces the
 * borderless style instead of merging with it, so it has to set borderWidth to 0 itself.
 */
export const TextButton = (props: ComponentProps<typeof NorvButton>) => (
  <NorvButton variant="compact" isPrimary={false} style={styles.textButton} {...props} />
);

const styles = StyleSheet.create({
  card: { width: '90%', maxWidth: 420 },
  header: { alignItems: 'flex-end', minHeight: 24 },
  content: { gap: 14, paddingHorizontal: 20, paddingBottom: 20 },
  title: {
    color: colors.grayTitle,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.largeHeading,
    textAlign: 'center',
  },
  text: {
    color: colors.blackGray,
    fontSize: fontSizes.fixed.mediumText,
    lineHeight: 21,
    textAlign: 'center',
  },
  textButton: { borderWidth: 0 },
});
