import { isFinalStatus, transitDays } from '../orderFacts';
import type { CommerceOrder, OrderStatusFeedEntry } from '@/services/orders/orderRecords';
import { isTrackingStatus } from '@/utils/orderStatusLabels';

export const INVOICE_ROW = 'NF';
const DEFAULT_TRANSIT_DAYS = 15;

export interface TimelineRow {
  /** A status, or `INVOICE_ROW`. */
  id: string;
  date?: string;
}

/** Oldest first. `order` has its displayed status. */
export function timelineRows(order: CommerceOrder, feed: OrderStatusFeedEntry[]): TimelineRow[] {
  const [parcel] = order.packageAttachment.packages;
  // The feed is newest first, so a repeated state keeps its newest place and its oldest date.
  const dates = new Map(feed.map(({ State, CurrentChange }) => [State, CurrentChange]));
  const isDelivered = order.status === 'delivered';
  const deliveryDate = parcel?.courierStatus?.deliveredDate || dates.get('delivered');
  dates.delete('order-created');
  if (isDelivered) dates.delete('delivered');

  const rows: TimelineRow[] = [{ id: 'order-created', date: order.creationDate }];
  for (const [id, date] of [...dates].reverse()) {
    if (id === 'invoiced' && parcel?.invoiceKey) {
      rows.push({ id: INVOICE_ROW, date: parcel.issuanceDate });
    }
    if (isTrackingStatus(id)) rows.push({ id, date });
  }
  return isDelivered ? [...rows, { id: 'delivered', date: deliveryDate }] : rows;
}

/** Whether the timeline ends with the expected arrival. */
export const isTimelineOpen = (order: CommerceOrder, rows: TimelineRow[]) =>
  order.status !== 'canceled' && !isFinalStatus(rows.at(-1)?.id);

/** Counts Monday to Friday after the day of the order; holidays are not skipped. */
export function expectedArrival(order: CommerceOrder): Date {
  const date = new Date(order.creationDate ?? NaN);
  const days = transitDays(order) ?? DEFAULT_TRANSIT_DAYS;
  if (days === 0) return date;
  // Whole weeks are added at once, so that an absurd transit time can't freeze the app.
  const weeks = Math.floor((days - 1) / 5);
  date.setDate(date.getDate() + weeks * 7);
  for (let left = ((days - 1) % 5) + 1; left > 0;) {
    date.setDate(date.getDate() + 1);
    if (date.getDay() !== 0 && date.getDay() !== 6) left -= 1;
  }
  return date;
}
