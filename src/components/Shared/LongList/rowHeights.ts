/** Rows `from` up to, but without, `to`. */
export interface Range {
  from: number;
  to: number;
}

const UNKNOWN_HEIGHT = 300;

/** Where the rows are: as measured, and until then as if they were like the others so far. */
export function createRowHeights() {
  const measured = new Map<string, number>();
  let sum = 0;
  // Asked for at every step of scrolling, changed only when a row is measured.
  let tops: number[] = [];
  let topsOf: string[] | undefined;

  // As long as all rows are empty, the next ones must still seem worth drawing.
  const of = (key: string) => measured.get(key) ?? (sum / measured.size || UNKNOWN_HEIGHT);

  /** Where each row begins, and at last where the list ends. */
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

    /** The rows that touch the stretch between two heights, counted from the first row's top. */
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
