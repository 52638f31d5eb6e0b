import type { ReactNode } from 'react';
import { type DimensionValue, StyleSheet, View } from 'react-native';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { formatToDate } from '@/utils/formatters';

// The pieces that the cards of the ticket screens share.

export const formatDay = (date = '') => (Number.isNaN(Date.parse(date)) ? '—' : formatToDate(date));

interface FieldProps {
  label: string;
  value?: string | number;
  color?: string;
  flex?: number;
  children?: ReactNode;
}

/** A label over its value. */
export const Field = ({ label, value, color = colors.blackGray, flex, children }: FieldProps) => (
  <View style={[styles.field, { flex }]}>
    <Text color={colors.doveGray} size={fontSizes.fixed.smallText}>
      {label}
    </Text>
    {value !== undefined && (
      <Text color={color} size={fontSizes.fixed.mediumText} family={fonts.semibold}>
        {value}
      </Text>
    )}
    {children}
  </View>
);

export const Bar = ({ width, height = 14 }: { width: DimensionValue; height?: number }) => (
  <View style={[styles.bar, { width, height }]} />
);

export const FieldSkeleton = ({ flex, height = 16 }: { flex?: number; height?: number }) => (
  <View style={[styles.fieldSkeleton, { flex }]}>
    <Bar width="40%" height={11} />
    <Bar width="70%" height={height} />
  </View>
);

export const cardStyles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  list: { flexGrow: 1, gap: 16, padding: 16 },
  card: { gap: 12, padding: 16, borderWidth: 1, borderColor: colors.alto, borderRadius: 8 },
  row: { flexDirection: 'row', gap: 12 },
  divider: { height: 1, backgroundColor: colors.alto },
});

const styles = StyleSheet.create({
  field: { gap: 3 },
  fieldSkeleton: { gap: 6 },
  bar: { borderRadius: 4, backgroundColor: colors.alto },
});
