import type { TextStyle, ViewStyle } from 'react-native';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/** The white card behind each section of the menu. */
export const menuCardStyle: ViewStyle = {
  borderWidth: 1,
  borderColor: colors.grayLightBorder,
  borderRadius: 12,
  backgroundColor: colors.white,
};

/** A link at the bottom of a card. */
export const menuLinkStyle: TextStyle = {
  marginVertical: -12,
  paddingVertical: 12,
  color: colors.primaryColorDark,
  fontFamily: fonts.semibold,
  fontSize: fontSizes.fixed.text,
  textAlign: 'center',
};
