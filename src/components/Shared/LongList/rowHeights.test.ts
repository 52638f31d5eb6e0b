import { createRowHeights } from './rowHeights';

const KEYS = [...'abcdefghij'];

test('rows not measured yet count as high as the measured ones are on average', () => {
  const heights = createRowHeights();
  heights.set('a', 100);
  heights.set('b', 500);
  heights.set('b', 300);
  expect(heights.topOf(KEYS, KEYS.length)).toBe(2000);
});

test.each([
  [-300, -50, 0, 0],
  [-50, 150, 0, 2],
  [100, 200, 1, 2],
  [450, 460, 4, 5],
  [900, 2000, 9, 10],
  [1500, 2000, 10, 10],
])('rows of 100 between %d and %d: %d up to %d', (top, bottom, from, to) => {
  const heights = createRowHeights();
  heights.set('a', 100);
  expect(heights.rowsBetween(KEYS, top, bottom)).toEqual({ from, to });
});

test('after rows that draw nothing the next ones are still drawn', () => {
  const heights = createRowHeights();
  for (const key of ['a', 'b']) heights.set(key, 0);
  expect(heights.rowsBetween(KEYS, 0, 600)).toEqual({ from: 2, to: 4 });
});
