import { daysAgo, parseIsoDate } from '@/utils/localDays';

/** "hoje", "há 1 dia" or "há 12 dias", always in days; empty for an unreadable date. */
export function reviewAge(date = ''): string {
  const days = daysAgo(parseIsoDate(date));
  if (Number.isNaN(days)) return '';
  if (days <= 0) return 'hoje';
  return days === 1 ? 'há 1 dia' : `há ${days} dias`;
}
