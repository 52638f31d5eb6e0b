const PREFIX = 'data:image/svg+xml;base64,';

// A name counts only as a whole word; "none" and "transparent" stay, but for the stops of gradients.
const ATTRIBUTES = [
  /(?<!\w)(fill=")(?!(?:none|transparent)\b)[^"]*/g,
  /(?<!\w)(stroke=")(?!(?:none|transparent)\b)[^"]*/g,
  /(?<!\w)(stop-color=")[^"]*/g,
  /(?<!\w)(color=")(?!(?:none|transparent)\b)[^"]*/g,
];
const DECLARATIONS = [
  /(?<!\w)(fill)\s*:\s*(?!(?:none|transparent)[;"\s}])[^;"\s}]+/g,
  /(?<![\w-])(stroke)\s*:\s*(?!(?:none|transparent)[;"\s}])[^;"\s}]+/g,
  /(?<!\w)(stop-color)\s*:\s*[^;"\s}]+/g,
];

/**
 * The text of a drawing that the back end sends in base64, in one colour if one is given; null when
 * there is none to be had. Drawn by `SvgText`.
 */
export function decodeSvgIcon(icon?: string | null, color?: string): string | null {
  if (!icon) return null;
  try {
    const svg = atob(icon.startsWith(PREFIX) ? icon.slice(PREFIX.length) : icon);
    return color ? recoloured(svg, color) : svg;
  } catch {
    return null;
  }
}

function recoloured(svg: string, color: string): string {
  const attributes = ATTRIBUTES.reduce(
    (text, rule) => text.replace(rule, (_, name: string) => name + color),
    svg,
  );
  return DECLARATIONS.reduce(
    (text, rule) => text.replace(rule, (_, name: string) => `${name}: ${color}`),
    attributes,
  );
}
