/*
 * Lays out facts in a dialog's body: the panel sets the background and the gap between its rows,
 * and each row puts a label on the left and its value on the right.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/** A grey panel of label and value rows for a dialog's body. */
export function Summary({ children }: { children: ReactNode }) {
  return <View style={styles.panel}>{children}</View>;
}

/**
 * The row may wrap, so a value that does not fit beside its label moves to a line below it instead
 * of being squeezed.
 */
export function SummaryRow({ label, value }: { label: string; value: string }) {
  return (
    <View style={styles.row}>
      <SummaryLabel>{label}</SummaryLabel>
      <SummaryValue>{value}</SummaryValue>
    </View>
  );
}

/**
 * Takes only a string, as does the value below, so a row can't hold nested views.
 */
const SummaryLabel = ({ children }: { children: string }) => (
  <Text style={styles.label}>{children}</Text>
);

const SummaryValue = ({ children }: { children: string }) => (
  <Text style={styles.value}>{children}</Text>
);

const styles = StyleSheet.create({
  panel: {
    gap: 12,
    marginBottom: 16,
    padding: 16,
    borderRadius: 8,
    backgroundColor: colors.lightGrayBackground,
  },
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 8 },
  label: { color: colors.blackGray, fontSize: fontSizes.fixed.text },
  value: { fontFamily: fonts.semibold, fontSize: fontSizes.fixed.text },
});
