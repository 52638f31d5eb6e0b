/*
 * Asks the first check before and after a second begin, as its answer depends on the current
 * counter.
 */
import { latestOnly } from './latestOnly';

test('an answer is late as soon as something newer began', () => {
  const begin = latestOnly();
  const first = begin();
  expect(first()).toBe(true);
  const second = begin();
  expect([first(), second()]).toEqual([false, true]);
});
