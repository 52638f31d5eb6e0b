/**
 * A measurement of the shop, the empty app's where there is one, and the limit: absolute, or a
 * multiple of the empty app's.
 */
export type Figure = [
  name: string,
  unit: 'KB' | 'MB' | 'ms' | '%' | '',
  shop: number,
  emptyApp?: number,
  bar?: number | { timesEmptyApp: number },
];

/**
 * A missing or zero empty-app figure passes through as the ratio, which avoids a division by zero.
 * For 2700 ms against 2000 ms and a bar of 1.5 times, the ratio 1.35 is what gets compared.
 * Without a bar, `isMet` stays undefined.
 */
export function judge([name, unit, shop, emptyApp, bar]: Figure) {
  const ratio = emptyApp && shop / emptyApp;
  const [counted, most] = typeof bar === 'object' ? [ratio!, bar.timesEmptyApp] : [shop, bar];
  return { name, unit, shop, emptyApp, ratio, bar, isMet: most && counted <= most };
}

export function table(figures: ReturnType<typeof judge>[]): string {
  const rows = figures.map(({ name, unit, shop, emptyApp, ratio, bar, isMet }) => {
    const written = (value?: number) => (value === undefined ? '' : `${rounded(value)} ${unit}`);
    return [
      name,
      written(shop),
      written(emptyApp),
      ratio ? `${ratio.toFixed(1)} ×` : '',
      typeof bar === 'object' ? `${bar.timesEmptyApp} ×` : written(bar),
      isMet === undefined ? '' : isMet ? '✓' : '✗',
    ];
  });
  // The header takes part in the widths, so no column is narrower than its title.
  const lines = [['', 'this app', 'empty app', 'ratio', 'at most', ''], ...rows];
  const widths = lines[0]!.map((_, at) => Math.max(...lines.map((cells) => cells[at]!.length)));
  return lines
    .map((cells) =>
      cells
        .map((text, at) => (at ? text.padStart(widths[at]!) : text.padEnd(widths[at]!)))
        .join('  '),
    )
    .join('\n');
}

/**
 * Keeps two significant digits below 100: 0.0234 becomes 0.023. `Number` turns the exponent form
 * back, as 99.6 gives "1.0e+2" and then 100.
 */
const rounded = (value: number) => (value < 100 ? Number(value.toPrecision(2)) : Math.round(value));
