/*
 * Checks the row positions and visible ranges that `createRowHeights` derives from a few measured
 * heights, with a fresh store in each test.
 */
import { createRowHeights } from './rowHeights';

const KEYS = [...'abcdefghij'];

test('unmeasured rows get the average height of the measured ones', () => {
  const heights = createRowHeights();
  heights.set('a', 100);
  heights.set('b', 500);
  heights.set('b', 300);
  // The second height of `b` replaces its first: (100 + 300) / 2 = 200 per row, times ten rows.
  expect(heights.topOf(KEYS, KEYS.length)).toBe(2000);
});

// A row that only touches the span's edge is left out: 100 to 200 covers row 1 alone.
test.each([
  [-300, -50, 0, 0],
  [-50, 150, 0, 2],
  [100, 200, 1, 2],
  [450, 460, 4, 5],
  [900, 2000, 9, 10],
  [1500, 2000, 10, 10],
])(
  'with rows 100 high, the span from %d to %d covers rows %d up to %d',
  (top, bottom, from, to) => {
    const heights = createRowHeights();
    heights.set('a', 100);
    expect(heights.rowsBetween(KEYS, top, bottom)).toEqual({ from, to });
  },
);

test('rows after empty rows are still rendered', () => {
  const heights = createRowHeights();
  for (const key of ['a', 'b']) heights.set(key, 0);
  // An average of 0 falls back to 300, so the tops are 0, 0, 0, 300, 600: `c` and `d` fill the
  // span.
  expect(heights.rowsBetween(KEYS, 0, 600)).toEqual({ from: 2, to: 4 });
});
