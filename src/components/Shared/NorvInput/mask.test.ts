import { applyMask, showMasked } from './mask';

const CPF = '999.999.999-99';

test.each([
  ['', CPF, ''],
  ['123', CPF, '123'],
  ['1234', CPF, '123.4'],
  // A trailing separator must be dropped, or backspace would get stuck on it.
  ['123.', CPF, '123'],
  ['123.456.789-099', CPF, '123.456.789-09'],
  ['11a98765', '(99)99999-9900', '(11)98765'],
  ['+55 11 98765-4321', '(99)99999-9900', '(11)98765-4321'],
  ['5511987654321', '(99)99999-9900', '(11)98765-4321'],
  ['01234567890', CPF, '012.345.678-90'],
  ['31121999', '01/01/0000', '31/12/1999'],
  ['11987654321', '(00) 11111-1111', '(11) 98765-4321'],
])('"%s" typed in "%s" is "%s"', (text, mask, masked) => {
  expect(applyMask(text, mask)).toBe(masked);
});

test('the maximum length counts digits', () => {
  expect(applyMask('12345678909', CPF, 11)).toBe('123.456.789-09');
  expect(applyMask('12345678909', CPF, 5)).toBe('123.45');
});

test('an existing value that does not fit the mask is shown unchanged', () => {
  expect(showMasked('12345678909', CPF)).toBe('123.456.789-09');
  expect(showMasked('+55 11 98765-4321', '(99)99999-9999')).toBe('+55 11 98765-4321');
});
