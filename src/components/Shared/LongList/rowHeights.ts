/** Rows `from` up to, but without, `to`. */
export interface Range {
  from: number;
  to: number;
}

const UNKNOWN_HEIGHT = 300;

/** How high the rows are: as measured, and until then like the others so far. */
export function createRowHeights() {
  const measured = new Map<string, number>();
  let sum = 0;

  const heightOf = (key: string) =>
    measured.get(key) ?? (measured.size ? sum / measured.size : UNKNOWN_HEIGHT);

  return {
    set(key: string, height: number): void {
      sum += height - (measured.get(key) ?? 0);
      measured.set(key, height);
    },

    sumOf: (keys: string[]): number => keys.reduce((total, key) => total + heightOf(key), 0),

    /** The rows that touch the stretch between two heights, counted from the first row's top. */
    rowsBetween(keys: string[], top: number, bottom: number): Range {
      let end = 0;
      let from = 0;
      while (from < keys.length && (end += heightOf(keys[from]!)) <= top) from += 1;
      let to = from;
      while (to < keys.length && end < bottom) {
        to += 1;
        end += to < keys.length ? heightOf(keys[to]!) : 0;
      }
      return { from, to: Math.min(to + 1, keys.length) };
    },
  };
}
