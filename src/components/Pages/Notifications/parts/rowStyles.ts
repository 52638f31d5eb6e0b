import { StyleSheet } from 'react-native';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/** The layout that order, ticket and skeleton rows share. */
export const rowStyles = StyleSheet.create({
  frame: {
    borderBottomWidth: 1,
    borderColor: colors.grayLightBorder,
    backgroundColor: colors.white,
  },
  unread: { backgroundColor: colors.lighterGreen },
  pressed: { opacity: 0.7 },
  row: { flexDirection: 'row', gap: 12, padding: 16 },
  picture: {
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
  },
  texts: { flex: 1, gap: 4 },
  title: { color: colors.grayTitle, fontFamily: fonts.bold, fontSize: fontSizes.fixed.mediumText },
  description: { color: colors.blackGray, fontSize: fontSizes.fixed.text, lineHeight: 19 },
  date: { color: colors.doveGray, fontSize: fontSizes.fixed.caption },
});
