/*
 * Checks which digits the boxes hold and which box takes the focus after one box reports new text,
 * and which texts change nothing.
 */
import { enterCode } from './enterCode';

/**
 * An underscore marks an empty box: '12____' becomes '1', '2' and four empty strings.
 */
const boxes = (text: string) => [...text].map((digit) => digit.replace('_', ''));

test.each([
  ['a typed digit', '1_____', 1, '2', '12____', 2],
  ['the last digit', '12345_', 5, '6', '123456', 6],
  ['a digit typed after an old one', '123___', 1, '29', '193___', 2],
  ['a digit typed before an old one', '123___', 1, '92', '193___', 2],
  ['a deletion', '123___', 1, '', '1_3___', 1],
  ['a code pasted into any box', '______', 3, ' 654 321\n', '654321', 6],
  ['a code pasted beside an old digit', '111111', 0, '1123456', '123456', 6],
  ['a part of a code', '12____', 2, '345', '12345_', 5],
])('%s', (_what, before, at, text, after, next) => {
  expect(enterCode(boxes(before), at, text)).toEqual({ digits: boxes(after), next });
});

// '1a' loses the old digit 1 and leaves a letter; '23456789' would need eight boxes.
test.each(['a', '1a', '12a456', ' ', '23456789'])('"%s" is ignored', (text) => {
  expect(enterCode(boxes('1_____'), 0, text)).toBeUndefined();
});
