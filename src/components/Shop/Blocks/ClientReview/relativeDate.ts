import { daysAgo, parseIsoDate } from '@/utils/localDays';

/** "hoje", "há 1 dia" or "há 12 dias"; empty for an unreadable date. */
export function relativeDate(date = ''): string {
  const days = daysAgo(parseIsoDate(date));
  if (Number.isNaN(days)) return '';
  if (days <= 0) return 'hoje';
  return days === 1 ? 'há 1 dia' : `há ${days} dias`;
}
