import { colors } from '@/theme/colors';

/**
 * A darker brand green for text: the primary colour has too little contrast on light backgrounds.
 */
export const GREEN_TEXT = '#4a7c10';

const light = {
  card: colors.white,
  text: colors.black,
  detail: colors.gray,
  struck: colors.gray,
  price: GREEN_TEXT,
  soldOut: colors.gray,
  copilot: colors.copilotBlue,
};

const dark: typeof light = {
  card: colors.darkBlue,
  text: colors.white,
  detail: colors.white,
  struck: colors.cloudy,
  price: colors.primaryColor,
  soldOut: colors.cloudy,
  copilot: '#4fb3e8',
};

export const cardColors = (theme?: string) => (theme === 'dark' ? dark : light);
