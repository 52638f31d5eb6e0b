import type { ViewStyle } from 'react-native';
import { colors } from '@/theme/colors';

/** The white card behind each section of the menu. */
export const menuCardStyle: ViewStyle = {
  borderWidth: 1,
  borderColor: colors.grayLightBorder,
  borderRadius: 12,
  backgroundColor: colors.white,
};
