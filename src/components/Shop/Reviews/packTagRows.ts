export const TAG_SPACING = 8;
const MAX_TAGS_PER_ROW = 3;

/**
 * Arranges chips in rows and returns their positions. The widest free chip starts a row and the
 * narrowest ones fill it; rows with a single chip come last.
 */
export function packTagRows(widths: number[], areaWidth: number): number[][] {
  const free = widths.map((width, at) => ({ width, at })).sort((a, b) => b.width - a.width);
  const rows: number[][] = [];
  while (free.length) {
    const row = [free.shift()!];
    let used = row[0]!.width;
    while (free.length && row.length < MAX_TAGS_PER_ROW) {
      used += TAG_SPACING + free.at(-1)!.width;
      if (used > areaWidth) break;
      row.push(free.pop()!);
    }
    rows.push(row.sort((a, b) => a.width - b.width).map(({ at }) => at));
  }
  return [...rows.filter((row) => row.length > 1), ...rows.filter((row) => row.length === 1)];
}
