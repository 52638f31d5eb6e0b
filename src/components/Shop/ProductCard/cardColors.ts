import { colors } from '@/theme/colors';

/** The shop's green as a text on white or light grey; its own is too light to be read there. */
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

/** The colours of a product card on the home's dark theme, or on any other. */
export const cardColors = (theme?: string) => (theme === 'dark' ? dark : light);
