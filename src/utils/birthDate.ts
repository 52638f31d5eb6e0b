import { parseDateOnly } from './formatters';

/** Converts "31/12/2001" to the customer record's format, "2001-12-31T00:00:00". */
export const toRecordDate = (typed: string): string =>
  `${typed.split('/').reverse().join('-')}T00:00:00`;

/** Parses a typed "31/12/2001". Null unless it is a calendar date from 1900 on. */
export function parseBirthDate(typed: string): Date | null {
  const date = /^\d{2}\/\d{2}\/\d{4}$/.test(typed) ? parseDateOnly(toRecordDate(typed)) : null;
  return date && date.getFullYear() >= 1900 ? date : null;
}
