/** Rows from `from` (inclusive) to `to` (exclusive). */
export interface Range {
  from: number;
  to: number;
}

const UNKNOWN_HEIGHT = 300;

/** Row positions from measured heights, with the average as the estimate for the others. */
export function createRowHeights() {
  const measured = new Map<string, number>();
  let sum = 0;
  // Cached: read at every scroll step, changed only when a row is measured.
  let tops: number[] = [];
  let topsOf: string[] | undefined;

  // The estimate must stay above zero even if all measured rows are empty.
  const of = (key: string) => measured.get(key) ?? (sum / measured.size || UNKNOWN_HEIGHT);

  /** The top offset of each row, followed by the total height. */
  function topsFor(keys: string[]): number[] {
    if (keys === topsOf) return tops;
    let top = 0;
    tops = [0, ...keys.map((key) => (top += of(key)))];
    topsOf = keys;
    return tops;
  }

  return {
    of,

    set(key: string, height: number): void {
      const before = measured.get(key);
      if (height === before) return;
      sum += height - (before ?? 0);
      measured.set(key, height);
      topsOf = undefined;
    },

    topOf: (keys: string[], at: number): number => topsFor(keys)[at]!,

    /** The rows that intersect the span between two offsets from the first row's top. */
    rowsBetween(keys: string[], top: number, bottom: number): Range {
      const begins = topsFor(keys);
      let from = 0;
      while (from < keys.length && begins[from + 1]! <= top) from += 1;
      let to = from;
      while (to < keys.length && begins[to]! < bottom) to += 1;
      return { from, to };
    },
  };
}
