import { colors } from '@/theme/colors';

const ON_DARK = { color: colors.white };

/** Overrides the colour of a text that stands directly on the page's background. */
export const textOn = (theme?: string) => theme === 'dark' && ON_DARK;
