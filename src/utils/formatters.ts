type Typed = string | number | null | undefined;

export const extractNumbers = (value: Typed): string => String(value ?? '').replace(/[^0-9]/g, '');

/** Masks complete or partial input as "123.456.789-09". */
export function formatCPF(value: Typed): string {
  const digits = extractNumbers(value);
  const groups = [digits.slice(0, 3), digits.slice(3, 6), digits.slice(6, 9)].filter(Boolean);
  return [groups.join('.'), digits.slice(9, 11)].filter(Boolean).join('-');
}

/**
 * The area code and the number. Pasted text can start with 0, with 0 and a carrier's two digits, or
 * with the country code. As 55 is also an area code, it counts as the country's only before a complete
 * number; in a text that already starts with "(55)", one digit too many may have been typed.
 */
export function phoneDigits(text: string): string {
  const dialled = extractNumbers(withoutCountryCode(text));
  const digits = dialled.replace(/^0+/, '');
  const isArea = text.startsWith('(') && digits[2] === '9';
  const mayHaveCode = dialled.startsWith('0') || (digits.startsWith('55') && !isArea);
  return mayHaveCode && /^\d{12,13}$/.test(digits) ? digits.slice(2).replace(/^0+/, '') : digits;
}

/** Masks complete or partial input as "(11) 98765-4321" or "(11) 3456-7890". */
export function formatPhone(text: string): string {
  const digits = phoneDigits(text);
  if (digits.length <= 2) return `(${digits}`;
  const number = digits.slice(2, 11);
  const head = number.length > 8 ? 5 : 4;
  const tail = number.slice(head);
  return `(${digits.slice(0, 2)}) ${number.slice(0, head)}${tail && `-${tail}`}`;
}

const DATE_ONLY = /^\s*([0-9]{4})-([0-9]{2})-([0-9]{2})/;

/** Converts "2001-12-31T00:00:00" to "31/12/2001" without validating the date. */
export function formatDateOnly(text?: string | null): string {
  const [, year, month, day] = DATE_ONLY.exec(text ?? '') ?? [];
  return year ? `${day}/${month}/${year}` : '';
}

/** Parses a date as local midnight, ignoring any time zone suffix. */
export function parseDateOnly(text?: string | null): Date | null {
  const parts = DATE_ONLY.exec(text ?? '');
  if (!parts) return null;
  const [year, month, day] = parts.slice(1).map(Number) as [number, number, number];
  // The Date constructor alone would read the years 0 to 99 as 1900 to 1999.
  const date = new Date(2001, 0, 1);
  date.setFullYear(year, month - 1, day);
  return date.getMonth() === month - 1 && date.getDate() === day ? date : null;
}

/** Formats an instant as the local date: "31/12/2001". */
export function formatToDate(moment: string | Date): string {
  // JavaScript reads a date without a time in UTC, where it begins on the day before in Brazil.
  if (typeof moment === 'string' && /^\d{4}-\d\d-\d\d$/.test(moment)) return formatDateOnly(moment);
  const date = new Date(moment);
  const [day, month] = [date.getDate(), date.getMonth() + 1].map((part) =>
    String(part).padStart(2, '0'),
  );
  return `${day}/${month}/${date.getFullYear()}`;
}

export const addEllipsisToString = (text: string, max: number): string =>
  text.length > max ? `${text.slice(0, max)}...` : text;

export const withoutCountryCode = (phone?: string | null) => (phone ?? '').replace('+55', '');
