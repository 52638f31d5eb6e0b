/*
 * Runs the formatters over complete, partial and pasted input in one table, then checks date
 * parsing apart, because its results are `Date` objects or null.
 */
import {
  extractNumbers,
  formatCPF,
  formatDateOnly,
  formatPhone,
  formatToDate,
  parseDateOnly,
} from './formatters';

// In "(55) 11987-65432" the third digit is 1, so 55 is dropped as the country code and ten digits
// remain. In "(55) 98765-43210" it is 9, so 55 stays as the area code and the twelfth digit is
// cut.
test.each([
  [extractNumbers, null, ''],
  [extractNumbers, '+55 (11)', '5511'],
  [formatCPF, undefined, ''],
  [formatCPF, '123', '123'],
  [formatCPF, '1234567', '123.456.7'],
  [formatCPF, '123456789', '123.456.789'],
  [formatCPF, 12345678909, '123.456.789-09'],
  [formatCPF, '123.456.789-0999', '123.456.789-09'],
  [formatPhone, '', '('],
  [formatPhone, '11', '(11'],
  [formatPhone, '113', '(11) 3'],
  [formatPhone, '113456', '(11) 3456'],
  [formatPhone, '1134567', '(11) 3456-7'],
  [formatPhone, '1134567890', '(11) 3456-7890'],
  [formatPhone, '(11) 98765-432199', '(11) 98765-4321'],
  [formatPhone, ' +55 11 98765-4321', '(11) 98765-4321'],
  [formatPhone, '011 98765-4321', '(11) 98765-4321'],
  [formatPhone, '0 15 11 98765-4321', '(11) 98765-4321'],
  [formatPhone, '5511987654321', '(11) 98765-4321'],
  [formatPhone, '551134567890', '(11) 3456-7890'],
  [formatPhone, '+55 (0)11 98765-4321', '(11) 98765-4321'],
  // 55 is also an area code.
  [formatPhone, '55987654321', '(55) 98765-4321'],
  [formatPhone, '(55) 98765-43210', '(55) 98765-4321'],
  [formatPhone, '(55) 11987-65432', '(11) 9876-5432'],
  [formatToDate, '2026-12-01', '01/12/2026'],
  [formatDateOnly, '2023-02-29T00:00:00', '29/02/2023'],
  [formatDateOnly, '29/02/2023', ''],
  [formatDateOnly, null, ''],
])('%p of %p is %p', (format, typed, text) => {
  // The cast lets one table call functions whose parameter types differ.
  expect((format as (value: unknown) => string)(typed)).toBe(text);
});

test.each([
  [' 2001-12-31T23:59:59Z', new Date(2001, 11, 31)],
  ['2024-02-29', new Date(2024, 1, 29)],
  ['2023-02-29', null],
  ['2001-04-31', null],
  ['2001-13-01', null],
  ['2001-00-10', null],
  ['31/12/2001', null],
  [undefined, null],
])('parses the date in %p', (text, day) => {
  // Expected days are local midnights, so the "Z" suffix must have no effect. 2023-02-29 rolls
  // over to 1 March, and the changed month makes it null.
  expect(parseDateOnly(text)).toEqual(day);
});
