import { extractNumbers, phoneDigits } from '@/utils/formatters';

const NOT_DIGITS = /\D/g;

/**
 * Formats typed digits: "123456" with "999.999.999-99" gives "123.456". Trailing separators are
 * left out, so that backspace always removes a digit.
 */
export function applyMask(text: string, mask: string, maxDigits = Infinity): string {
  // Only phone numbers start with a bracket.
  const typed = mask.startsWith('(') ? phoneDigits(text) : extractNumbers(text);
  const digits = typed.slice(0, maxDigits);
  let masked = '';
  let at = 0;
  for (const sign of mask) {
    if (at === digits.length) break;
    masked += /\d/.test(sign) ? digits[at++] : sign;
  }
  return masked;
}

/** Formats an existing value with the mask, or returns it unchanged when it doesn't fit. */
export function showMasked(value: string, mask: string): string {
  const fits = value.replace(NOT_DIGITS, '').length <= mask.replace(NOT_DIGITS, '').length;
  return fits ? applyMask(value, mask) : value;
}
