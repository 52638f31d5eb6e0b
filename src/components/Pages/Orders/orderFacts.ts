import type { CommerceOrder } from '@/services/orders/orderRecords';
import { extractNumbers, formatToDate } from '@/utils/formatters';
import { unitCount } from '@/utils/unitCount';

/** "31/12/2001", or '' for a missing or unreadable date. */
export const formatOrderDate = (date?: string | Date) =>
  date && !isNaN(new Date(date).getTime()) ? formatToDate(date) : '';

export function itemCountText({ items }: CommerceOrder): string {
  const count = unitCount(items);
  return `${count} ${count > 1 ? 'itens' : 'item'}`;
}

/** The business days of the delivery, or undefined when the order gives no transit time. */
export function transitDays({ shippingData }: CommerceOrder): number | undefined {
  const transitTime = shippingData.logisticsInfo[0]?.transitTime;
  return transitTime === undefined ? undefined : Number(extractNumbers(transitTime));
}

/** No delivery is expected any more. */
export const isFinalStatus = (status?: string) => status === 'delivered' || status === 'canceled';
