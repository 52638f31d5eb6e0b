const PREFIX = 'data:image/svg+xml;base64,';

// Colour names match only as whole words. "none" and "transparent" are kept, except in gradient
// stops.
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
 * Decodes a base64 SVG for `SvgText`, recoloured when a colour is given. Returns null for missing
 * or invalid input.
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
