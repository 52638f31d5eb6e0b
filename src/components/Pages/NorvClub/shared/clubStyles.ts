/*
 * Collects the styles that parts of the club share, so that cards, rows and labels look alike. The
 * history rows, for instance, add their own margins and border to the shared row.
 */
import { StyleSheet } from 'react-native';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/**
 * The card's minimum height of 88 equals the height of the placeholder blocks, so a card of that
 * height replaces one without moving the layout. In a row, the text's flex of 1 takes the width
 * that the icon leaves.
 */
export const clubStyles = StyleSheet.create({
  list: { gap: 12, padding: 16 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 88,
    padding: 12,
    borderWidth: 1,
    borderColor: colors.grayLightBorder,
    borderRadius: 12,
    backgroundColor: colors.white,
  },
  cardText: { color: colors.blackGray, fontSize: fontSizes.fixed.text, lineHeight: 19 },
  /** A bordered label in capitals. */
  tag: {
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: colors.primaryColor,
    borderRadius: 6,
    color: colors.primaryColor,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.caption,
    textTransform: 'uppercase',
  },
  tintedBox: { gap: 8, padding: 12, borderRadius: 8, backgroundColor: colors.lighterGreen },
  /** A row of an icon and a `rowText`. */
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  rowText: { flex: 1, color: colors.grayTitle, fontSize: fontSizes.fixed.text, lineHeight: 19 },
});
