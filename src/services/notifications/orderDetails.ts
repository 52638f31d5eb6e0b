import type { CommerceOrder, OrderStatusFeedEntry } from '../orders/orderRecords';
import { getOrder, getOrderFeed } from '../orders/orders';
import { withDisplayedStatus } from '../orders/orderStatus';
import { sendLog } from '../admin/sendLog';
import type { OrderDetails, OrderTimelineEntry } from './inboxRecords';
import { getLabel, isTrackingStatus } from '@/utils/orderStatusLabels';

function buildTimeline(feed: OrderStatusFeedEntry[], order: CommerceOrder): OrderTimelineEntry[] {
  const { status, authorizedDate, invoicedDate, cancellationData } = order;
  // The feed is newest first, so a repeated state keeps its newest place and its oldest date.
  const fromFeed = new Map(
    feed.map((each) => [each.State, each.LastChange || each.CurrentChange || each.DateUtcIso]),
  );
  fromFeed.delete('order-created');
  const steps: [string, string | undefined][] = feed.length
    ? [...fromFeed].filter(([state]) => isTrackingStatus(state)).reverse()
    : [
        ['payment-approved', authorizedDate],
        ['invoiced', invoicedDate],
        ['canceled', status === 'canceled' ? cancellationData?.CancellationDate : undefined],
      ];
  steps.unshift(['order-created', order.creationDate]);
  if (status === 'delivered' && !fromFeed.get('delivered')) {
    steps.push(['delivered', order.packageAttachment.packages[0]?.courierStatus?.deliveredDate]);
  }
  return steps.flatMap(([state, date]) =>
    date ? { status: getLabel(state), date, isError: state === 'canceled' } : [],
  );
}

/** Undefined when the order cannot be loaded. Never rejects. */
export async function fetchOrderDetails(orderId: string): Promise<OrderDetails | undefined> {
  try {
    const platformOrder = await getOrder(orderId);
    const feed = await getOrderFeed(orderId).catch((error) => {
      sendLog(error, 'order.service.fetchOrderDetails.tracking');
      return [];
    });
    const order = withDisplayedStatus(platformOrder, feed);
    return {
      orderId: order.orderId,
      status: order.status,
      statusDescription: order.statusDescription || getLabel(order.status),
      items: order.items.map((item) => ({
        id: item.id || item.productId,
        name: item.name || item.nameComplete,
        imageUrl: item.imageUrl ?? '',
        quantity: item.quantity || 1,
        price: item.price ?? 0,
      })),
      timeline: buildTimeline(feed, order),
      creationDate: order.creationDate,
      value: order.value ?? 0,
    };
  } catch (error) {
    sendLog(error, 'order.service.fetchOrderDetails');
    return undefined;
  }
}
