/*
 * Converts the text of a `style` attribute into a React Native style. The text is split into
 * declarations, each is matched against a fixed list of names, and its value is checked by a small
 * parser for lengths, colours, weights or keywords. What isn't recognised yields undefined and is
 * left out, so bad input never throws here.
 */
import type { TextStyle } from 'react-native';
import { drawableColor } from '@/theme/drawableColor';
import { fonts } from '@/theme/fonts';

/**
 * In points, after the conversion of units.
 */
const MAX_LENGTH = 200;

/** A non-negative CSS length in points. Other units and oversized values give undefined. */
function length(value: string, fontSize: number): number | undefined {
  // Without a match the amount becomes NaN, which fails the comparison below and gives undefined.
  // A number without a unit counts as px.
  const [, amount, unit = 'px'] = /^(\d+|\d*\.\d+)(px|pt|em|rem)?$/.exec(value) ?? [];
  // 12pt gives 16, and 1.5em at font size 20 gives 30.
  const points = Number(amount) * { px: 1, pt: 4 / 3, em: fontSize, rem: 16 }[unit as 'px'];
  return points <= MAX_LENGTH ? points : undefined;
}

const color = (value: string) => drawableColor(value, undefined);
const oneOf = <Value extends string>(value: string, ...allowed: Value[]) =>
  allowed.find((each) => each === value);

/** Each weight of the app's typeface is a font family of its own. */
function familyOfWeight(value: string): string | undefined {
  // Words such as "lighter" become NaN and give no family.
  const weight = value === 'normal' ? 400 : /^bold(er)?$/.test(value) ? 700 : Number(value);
  if (!weight) return undefined;
  if (weight >= 600) return weight >= 700 ? fonts.bold : fonts.semibold;
  return weight >= 400 ? fonts.regular : fonts.light;
}

function declaration(name: string, value: string, fontSize: number): TextStyle {
  const [, spacing, side] = /^(margin|padding)(?:-(top|right|bottom|left))?$/.exec(name) ?? [];
  if (spacing) {
    // Missing values are filled in as in CSS: '8px 16px' gives 8 at top and bottom, 16 at right
    // and left. For `margin-left` all four get the one value and the filter keeps only Left.
    const [top = '', right = top, bottom = top, left = right] = value.split(/\s+/);
    const sides = Object.entries({ Top: top, Right: right, Bottom: bottom, Left: left });
    return Object.fromEntries(
      sides
        .filter(([each]) => !side || each.toLowerCase() === side)
        .map(([each, amount]) => [spacing + each, length(amount, fontSize)]),
    );
  }
  switch (name) {
    case 'color':
      return { color: color(value) };
    case 'background':
    case 'background-color':
      return { backgroundColor: color(value) };
    case 'font-size':
      return { fontSize: length(value, fontSize) || undefined };
    case 'line-height':
      // A bare number is a multiple of the font size: '1.5' at size 20 gives 30. Zero is dropped.
      return { lineHeight: length(Number(value) ? `${value}em` : value, fontSize) || undefined };
    case 'font-weight':
      return { fontFamily: familyOfWeight(value) };
    case 'font-family':
      // The family names are lowercased because the whole attribute was.
      return {
        fontFamily: Object.values(fonts).find((font) => value.includes(font.toLowerCase())),
      };
    case 'font-style':
      return { fontStyle: oneOf(value, 'normal', 'italic') };
    case 'text-align':
      return { textAlign: oneOf(value, 'left', 'right', 'center', 'justify') };
    case 'text-decoration':
    case 'text-decoration-line':
      return { textDecorationLine: oneOf(value, 'none', 'underline', 'line-through') };
    case 'text-transform':
      return { textTransform: oneOf(value, 'none', 'uppercase', 'lowercase', 'capitalize') };
    case 'display':
      // Only hiding is supported; other display values are ignored.
      return { display: oneOf(value, 'none') };
    default:
      return {};
  }
}

/** The allowed declarations of a `style` attribute. None of them can position or load anything. */
export function inlineStyle(css: string, fontSize: number, ignoreColors = false): TextStyle {
  const style: TextStyle = {};
  for (const text of css.toLowerCase().replaceAll('!important', '').split(';')) {
    const [name = '', value = ''] = text.split(':').map((part) => part.trim());
    if (ignoreColors && /color|background/.test(name)) continue;
    // An em in `font-size` refers to the inherited size, elsewhere to a size set earlier in the
    // attribute. From 16, 'font-size: 2em; padding: 1em' gives 32 for both.
    const size = name === 'font-size' ? fontSize : (style.fontSize ?? fontSize);
    const entries = Object.entries(declaration(name, value, size));
    // Without the filter, an unsupported value would erase an earlier valid one: 'text-align:
    // center; text-align: start' stays centred.
    Object.assign(style, Object.fromEntries(entries.filter(([, each]) => each !== undefined)));
  }
  return style;
}
