import { validateIfAppNeedsToUpdate } from './version';

test.each([
  ['2.30.0', '2.30.1', true],
  ['2.30.0', '2.31.0', true],
  ['2.9.9', '2.10.0', true],
  ['2.30.0', '3.0.0', true],
  ['2.30.0', '2.30.0', false],
  ['2.30.0', '2.29.9', false],
  ['2.30.0', '1.99.99', false],
  ['2.30.0', '2.30.0.7', false],
  ['2.30.0', '2.31', true],
  ['2.30.0', '2..0', true],
  ['2.30.0', '2.x.9', false],
])('%s is outdated by %s: %p', (current, store, outdated) => {
  expect(validateIfAppNeedsToUpdate(current, store)).toBe(outdated);
});
