/** Modulo 10 check digit, with the weights 2, 1, 2, 1… from the right. */
function checkDigit(field: string): number {
  const products = [...field].reverse().map((digit, at) => Number(digit) * (at % 2 ? 1 : 2));
  const sum = [...products.join('')].reduce((total, digit) => total + Number(digit), 0);
  return (10 - (sum % 10)) % 10;
}

/** Converts the 44 digits of a boleto's barcode to its typeable line. */
export function codBarras2LinhaDigitavel(barcode: string, formatted = false): string {
  const digits = barcode.replace(/\D/g, '');
  const bank = digits.slice(0, 4);
  const free = digits.slice(19, 44);
  const fields = [bank + free.slice(0, 5), free.slice(5, 15), free.slice(15)];
  const tail = digits.slice(4, 19);
  const line = fields.map((field) => field + checkDigit(field)).join('') + tail;
  return formatted
    ? line.replace(/^(.{5})(.{5})(.{5})(.{6})(.{5})(.{6})(.)/, '$1.$2 $3.$4 $5.$6 $7 ')
    : line;
}
