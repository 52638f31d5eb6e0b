import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/** The padding of a section's rows. */
export const SECTION_PADDING = 12;

/** A white card with a header and a divider. A text header is a `SectionTitle`. */
export const Section = ({ header, children }: { header: ReactNode; children: ReactNode }) => (
  <View style={styles.section}>
    <SectionBody>{header}</SectionBody>
    <Divider />
    {children}
  </View>
);

export const SectionBody = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.body, style]} />
);

export const SectionRow = ({ style, ...props }: ViewProps) => (
  <SectionBody {...props} style={[styles.row, style]} />
);

export const SectionTitle = ({ children }: { children: ReactNode }) => (
  <Text accessibilityRole="header" size={fontSizes.mediumText} color={colors.tundora}>
    {children}
  </Text>
);

interface TextProps {
  children: ReactNode;
  color?: string;
  /** Nested in another text, it defaults to that text's size. */
  size?: number;
}

export const TextRegular = ({ children, color = colors.doveGray, size }: TextProps) => (
  <Text color={color} size={size} style={styles.text}>
    {children}
  </Text>
);

export const Bold = ({ children, color = colors.tundora, size }: TextProps) => (
  <Text family={fonts.semibold} color={color} size={size} style={styles.text}>
    {children}
  </Text>
);

export const Divider = () => <View style={styles.divider} />;

/** A dotted separator. Phones draw a dotted border only on all four sides, so one side is clipped. */
export const BorderBottom = () => (
  <View style={styles.clip}>
    <View style={styles.dots} />
  </View>
);

const styles = StyleSheet.create({
  section: {
    borderWidth: 1,
    borderColor: colors.alto,
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  body: { padding: SECTION_PADDING, gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  text: { flexShrink: 1 },
  divider: { height: 1, backgroundColor: colors.alto },
  clip: { height: 1, marginHorizontal: 8, overflow: 'hidden' },
  dots: { height: 6, borderWidth: 2, borderStyle: 'dotted', borderColor: colors.grayBorder },
});
