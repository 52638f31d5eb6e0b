/*
 * Static tables that parseHtml consults for each element: which tags vanish with their content,
 * which open a box of their own, and which styles apply beneath the caller's tag styles, the class
 * styles and the inline styles. An element in neither set, other than br and img, is inline, so
 * its content joins the text runs of the box around it.
 */
import type { TextStyle } from 'react-native';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/**
 * Splits on single spaces, so a name list broken over two strings needs the space at the end of
 * the first one: without it, `embed` and `applet` would become one unknown tag.
 */
const tagSet = (names: string) => new Set(names.split(' '));

/** Dropped with their content. Any other unknown tag is ignored and its content is kept. */
export const DROPPED_TAGS = tagSet(
  'script style head title template noscript iframe frame frameset noframes noembed object embed ' +
    'applet svg math canvas video audio select textarea button',
);

export const BLOCK_TAGS = tagSet(
  'p div section article header footer main aside nav center figure figcaption address blockquote ' +
    'pre hr h1 h2 h3 h4 h5 h6 ul ol li dl dt dd table caption thead tbody tfoot tr th td',
);

const bold = { fontFamily: fonts.bold };
const italic = { fontStyle: 'italic' } as const;
const struck = { textDecorationLine: 'line-through' } as const;
/**
 * lookUp expands `marginVertical` to a top and a bottom margin, so a later style can replace one
 * side. Between two headings, finish reduces the second top margin to max(0, 12 - 12) = 0, which
 * leaves a gap of 12.
 */
const heading = (fontSize: number) => ({ ...bold, fontSize, marginVertical: 12 });
const list = { marginVertical: 12, paddingLeft: 20 };
const borderColor = colors.grayBorder;
/**
 * Cells draw their right and bottom lines and the table draws the top and left ones, so neighbours
 * share one line.
 */
const cell = { padding: 6, borderRightWidth: 1, borderBottomWidth: 1, borderColor };

export const DEFAULT_TAG_STYLES: Readonly<Record<string, TextStyle>> = {
  p: { marginVertical: 12 },
  h1: heading(28),
  h2: heading(21),
  h3: heading(16),
  h4: heading(14),
  h5: heading(12),
  h6: heading(10),
  b: bold,
  strong: bold,
  i: italic,
  em: italic,
  u: { textDecorationLine: 'underline' },
  s: struck,
  del: struck,
  strike: struck,
  small: { fontSize: fontSizes.fixed.caption },
  sub: { fontSize: fontSizes.fixed.mini },
  sup: { fontSize: fontSizes.fixed.mini },
  a: { color: colors.linkColor, textDecorationLine: 'underline' },
  center: { textAlign: 'center' },
  blockquote: { marginVertical: 12, paddingLeft: 12, borderLeftWidth: 3, borderColor },
  hr: { marginVertical: 12, borderTopWidth: 1, borderColor },
  ul: list,
  ol: list,
  dd: { paddingLeft: 20 },
  table: { marginVertical: 12, borderTopWidth: 1, borderLeftWidth: 1, borderColor },
  tr: { flexDirection: 'row' },
  td: cell,
  th: { ...cell, ...bold },
};
