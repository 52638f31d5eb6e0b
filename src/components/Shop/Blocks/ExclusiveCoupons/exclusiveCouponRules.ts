import type { BlockOf } from '@/services/content/contentBlocks';
import { clock } from '@/utils/clock';

type Period = Omit<BlockOf<'exclusive_coupons'>, 'type'>;

/** The valid coupons; none outside the block's period, or when one of its dates is unreadable. */
export function currentCoupons({ startDate, endDate, items = [] }: Period) {
  const now = clock.now();
  const start = new Date(startDate ?? NaN).getTime();
  const end = new Date(endDate || now).getTime();
  if (!(start <= now && now <= end)) return [];
  return items.filter(({ validity }) => !validity || now <= endOf(validity));
}

/** 23:59:00 local time of a "2030-01-31" day. NaN for any other form, a date-time included. */
function endOf(validity: string): number {
  const [year = NaN, month = NaN, day = NaN] = validity.split('-').map(Number);
  return new Date(year, month - 1, day, 23, 59).getTime();
}
