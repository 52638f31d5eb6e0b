import type { CommerceOrder, OrderStatusFeedEntry } from './orderRecords';
import { colors } from '@/theme/colors';
import { ORDER_STATUS } from '@/utils/constants';
import { getLabel, isTrackingStatus } from '@/utils/orderStatusLabels';

export function getColor(status?: string): string {
  switch (status) {
    case ORDER_STATUS.PENDING:
    case ORDER_STATUS.READY_FOR_HANDLING:
    case ORDER_STATUS.READY_FOR_INVOICING:
      return colors.tango;
    case ORDER_STATUS.CANCELED:
    case ORDER_STATUS.PAYMENT_DENIED:
      return colors.punch;
    default:
      return colors.sushi;
  }
}

/** The order with the status to display: the courier's delivery, else the feed's current state. */
export function withDisplayedStatus(
  order: CommerceOrder,
  feed: OrderStatusFeedEntry[],
): CommerceOrder {
  const { deliveredDate, finished } = order.packageAttachment.packages[0]?.courierStatus ?? {};
  const status = deliveredDate && finished ? ORDER_STATUS.DELIVERED : feed[0]?.State;
  if (!status || !isTrackingStatus(status)) return order;
  return { ...order, status, statusDescription: getLabel(status) };
}
