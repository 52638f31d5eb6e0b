import { StyleSheet } from 'react-native';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';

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
  title: { color: colors.grayTitle, fontFamily: fonts.bold, fontSize: 15 },
  description: { color: colors.blackGray, fontSize: 14, lineHeight: 19 },
  date: { color: colors.doveGray, fontSize: 12 },
});
