/*
 * Shared layout for the two outcome screens, which centre an icon and a message above their
 * buttons; `advice` and `textButton` each serve only one.
 */
import { StyleSheet } from 'react-native';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

export const outcomeStyles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', padding: 24, backgroundColor: colors.white },
  message: { alignItems: 'center', gap: 10 },
  title: { fontFamily: fonts.bold, fontSize: fontSizes.fixed.sectionTitle, textAlign: 'center' },
  advice: { textAlign: 'center' },
  textButton: { borderWidth: 0 },
});
