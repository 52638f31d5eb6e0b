import { clock } from './clock';

const DAY_MS = 86_400_000;

/** Reads ISO 8601 text only; anything else gives an invalid date. A date alone is local midnight. */
export function parseIsoDate(text: string): Date {
  const [, day, time = '00:00'] = /^(\d{4}-\d\d-\d\d)(?:[T ](\d\d:.+))?$/.exec(text.trim()) ?? [];
  return new Date(day ? `${day}T${time}` : NaN);
}

const midnightOf = (date: Date | number) => new Date(date).setHours(0, 0, 0, 0);

/** Local calendar days from the date to today: negative for a later day, NaN for an invalid date. */
export const daysAgo = (date: Date): number =>
  // Rounding absorbs a day of 23 or 25 hours.
  Math.round((midnightOf(clock.now()) - midnightOf(date)) / DAY_MS);
