/*
 * Draws a section heading, or nothing for an empty or missing text.
 */
import { StyleSheet } from 'react-native';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/**
 * The dark style stands after the base one, so its white replaces the black; for another theme the
 * entry is false and has no effect.
 */
export const FamilyTitle = ({ theme, children }: { theme?: string; children?: string }) =>
  children ? (
    <Text accessibilityRole="header" style={[styles.title, theme === 'dark' && styles.onDark]}>
      {children}
    </Text>
  ) : null;

const styles = StyleSheet.create({
  title: {
    marginHorizontal: 16,
    color: colors.black,
    fontFamily: fonts.heading,
    fontSize: fontSizes.fixed.sectionTitle,
    fontWeight: '600',
  },
  onDark: { color: colors.white },
});
