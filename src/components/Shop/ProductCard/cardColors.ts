import { colors } from '@/theme/colors';

const light = {
  card: colors.white,
  text: colors.black,
  detail: colors.gray,
  struck: colors.gray,
  // The shop's green, dark enough to be read on white.
  price: '#4f8213',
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

/** The colours of a product card on the home's dark theme, or on any other. */
export const cardColors = (theme?: string) => (theme === 'dark' ? dark : light);
