import type { HelloBarPalette } from './helloBarTypes';
import { colors } from '@/theme/colors';
import { drawableColor } from '@/theme/drawableColor';

const dark: HelloBarPalette = {
  background: colors.black,
  title: colors.white,
  subtitle: colors.white,
  actionBackground: colors.white,
  actionLabel: colors.primaryColor,
  close: colors.white,
  timerBox: 'rgba(0, 0, 0, 0.55)',
};

const PALETTES: Record<string, HelloBarPalette> = {
  dark,
  urgent: { ...dark, background: colors.helloBar.urgent, timerBox: 'rgba(0, 0, 0, 0.2)' },
  info: {
    background: '#D2E3FD',
    title: '#1C2260',
    subtitle: '#3A3F70',
    actionBackground: '#537CBA',
    actionLabel: colors.white,
    close: '#1C2260',
    timerBox: 'rgba(28, 34, 96, 0.15)',
  },
  light: {
    background: colors.white,
    title: '#1A1A1A',
    subtitle: colors.blackGray,
    actionBackground: colors.greenLime,
    actionLabel: colors.white,
    close: '#1A1A1A',
    timerBox: 'rgba(0, 0, 0, 0.08)',
    border: '#E5E5E5',
  },
  norv_green: {
    ...dark,
    background: colors.helloBar.norvGreen,
    actionBackground: colors.helloBar.norvGreenAction,
    actionLabel: colors.primaryColorDark,
    timerBox: colors.helloBar.timerBox,
  },
};

/** One mistyped colour could make the others unreadable, so all of them are then ignored. */
export function resolvePalette(
  tone = '',
  overrides: Partial<HelloBarPalette> = {},
): HelloBarPalette {
  const palette = Object.hasOwn(PALETTES, tone) ? PALETTES[tone]! : dark;
  const given = Object.entries(overrides).filter(([, color]) => color);
  const isReadable = given.every(([, color]) => drawableColor(color, undefined));
  return isReadable ? { ...palette, ...Object.fromEntries(given) } : palette;
}

/** The names that editors use for each tone: lower case, no accents, spaces for hyphens. */
const TONE_NAMES: Record<string, string[]> = {
  norv_green: ['norvgreen', 'verde norv', 'norv green', 'norv_green', 'green'],
  dark: ['escura', 'escuro', 'dark'],
  urgent: ['urgente', 'urgent', 'urgency'],
  info: ['informativa', 'informativo', 'info', 'informational', 'informative'],
  light: ['clara', 'claro', 'light', 'discrete', 'discreet'],
};

export function findTone(name: unknown): string | undefined {
  const key = String(name ?? '')
    .trim()
    .toLowerCase()
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/[\s-]+/g, ' ');
  return Object.keys(TONE_NAMES).find((tone) => TONE_NAMES[tone]!.includes(key));
}
