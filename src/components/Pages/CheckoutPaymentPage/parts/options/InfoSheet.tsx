/*
 * Provides the dialog frame and the numbered steps used to explain payment methods. The caller
 * owns the open state, and the dialog's back action and the close button both ask it to close. The
 * title stays in place while the content below it scrolls.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CloseButton } from '@/components/Shared/CloseButton';
import { Dialog } from '@/components/Shared/Dialog';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  isOpen: boolean;
  /**
   * Takes only `false`, since the sheet can ask to be closed but never opened. A boolean state
   * setter can be passed directly.
   */
  handleClose(isOpen: false): void;
  title: string;
  children: ReactNode;
}

/** A dialog that explains a payment method. */
export function InfoSheet({ isOpen, handleClose, title, children }: Props) {
  const close = () => handleClose(false);
  return (
    <Dialog visible={isOpen} label={title} onBack={close} style={styles.card}>
      <View style={styles.header}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <CloseButton onPress={close} />
      </View>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.body}>
        {children}
      </ScrollView>
    </Dialog>
  );
}

/**
 * Returns the steps without a wrapper, so each one is a direct child of the scroll body and gets
 * its gap. Numbering starts at 1 for each list. The index serves as key because the callers pass
 * fixed lists.
 */
export const Steps = ({ steps }: { steps: ReactNode[] }) =>
  steps.map((step, at) => (
    <View key={at} style={styles.step}>
      <View style={styles.circle}>
        <Text style={styles.number}>{at + 1}</Text>
      </View>
      <Text style={styles.text}>{step}</Text>
    </View>
  ));

/**
 * The sheet is as tall as its content up to 90% of the available height. Beyond that the scroll
 * area shrinks, because it may shrink but not grow.
 */
const styles = StyleSheet.create({
  card: { width: '80%', maxWidth: 440, maxHeight: '90%' },
  header: { flexDirection: 'row', paddingLeft: 16 },
  title: {
    flex: 1,
    paddingTop: 14,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.heading,
    lineHeight: 24,
  },
  scroll: { flexGrow: 0, flexShrink: 1 },
  body: { gap: 16, padding: 16 },
  step: { flexDirection: 'row', gap: 12 },
  circle: {
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 13,
    borderColor: colors.greenLime,
  },
  number: { fontFamily: fonts.bold, fontSize: fontSizes.fixed.smallText },
  text: { flex: 1, color: colors.blackGray, fontSize: fontSizes.fixed.text, lineHeight: 20 },
});
