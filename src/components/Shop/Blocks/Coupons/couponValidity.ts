import { daysAgo, parseIsoDate } from '@/utils/localDays';
import { pad2 } from '@/utils/timeLeft';

/** A coupon stays valid through the whole local day of its `validity`. A blank one never ends. */
export const isCouponValid = (validity = ''): boolean =>
  !validity.trim() || daysAgo(parseIsoDate(validity)) <= 0;

/** "Válido até 05/03", or an empty string for a coupon without an end. */
export function formatDate(validity = ''): string {
  if (!validity.trim()) return '';
  const date = parseIsoDate(validity);
  const parts = [date.getDate(), date.getMonth() + 1];
  return `Válido até ${parts.map(pad2).join('/')}`;
}
