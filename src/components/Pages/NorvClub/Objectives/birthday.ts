import { clock } from '@/utils/clock';
import { extractNumbers } from '@/utils/formatters';
import { validateBirthdate } from '@/utils/validators';

const capped = (digits: string, limit: number) => (Number(digits) < limit ? digits : String(limit));

/** Formats typed text as "dd/mm/aaaa". Only the part that is being typed is capped. */
export function formatBirthday(text: string): string {
  const digits = extractNumbers(text);
  const [day, month, year] = [digits.slice(0, 2), digits.slice(2, 4), digits.slice(4, 8)];
  if (!month) return capped(day, 31);
  if (!year) return `${day}/${capped(month, 12)}`;
  return `${day}/${month}/${capped(year, new Date(clock.now()).getFullYear())}`;
}

export const isValidBirthday = (text: string): boolean =>
  validateBirthdate(text) && Number(text.slice(6)) >= 1900;
