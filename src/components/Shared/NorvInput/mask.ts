const NOT_DIGITS = /\D/g;

/**
 * What was typed, in the form of a mask in which every digit stands for a digit: "123456" in
 * "999.999.999-99" is "123.456". The signs behind the last digit wait for the next one, so that
 * the delete key always takes a digit away.
 */
export function applyMask(text: string, mask: string, maxDigits = Infinity): string {
  const digits = text.replace(NOT_DIGITS, '').slice(0, maxDigits);
  let masked = '';
  let at = 0;
  for (const sign of mask) {
    if (at === digits.length) break;
    masked += /\d/.test(sign) ? digits[at++] : sign;
  }
  return masked;
}

/** A value from elsewhere in the form of the mask, or as it is when it doesn't fit. */
export function showMasked(value: string, mask: string): string {
  const fits = value.replace(NOT_DIGITS, '').length <= mask.replace(NOT_DIGITS, '').length;
  return fits ? applyMask(value, mask) : value;
}
