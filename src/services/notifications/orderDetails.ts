import { cleanList, cleanRecord, recordsWith } from '../cleanResponse';
import { apiClient } from '../http/apiClient';
import { getOrder } from '../orders';
import { sendLog } from '../sendLog';
import { NOTIFICATIONS_TIMEOUT_MS } from './notificationsAuth';
import { environmentConstants } from '@/config/environmentConstants';
import { getLabel, isTrackingStatus } from '@/utils/orderStatusLabels';
import { pathSegment } from '@/utils/pathSegment';

export interface OrderTimelineEntry {
  /** The step's label. */
  status: string;
  date: string;
  isError: boolean;
}

/** The summary of an order that its notification carries. Amounts are in cents. */
export interface OrderDetails {
  orderId: string;
  status: string;
  statusDescription: string;
  items: { id?: string; name?: string; imageUrl: string; quantity: number; price: number }[];
  /** Oldest step first. */
  timeline: OrderTimelineEntry[];
  creationDate?: string;
  value: number;
}

interface Order {
  orderId?: string;
  status?: string;
  statusDescription?: string;
  creationDate?: string;
  value?: number;
  authorizedDate?: string;
  invoicedDate?: string;
  cancellationData?: { CancellationDate?: string };
  items?: Partial<OrderDetails['items'][number] & { productId: string; nameComplete: string }>[];
  packageAttachment?: {
    packages?: { courierStatus?: { deliveredDate?: string; finished?: boolean } }[];
  };
}

interface FeedEntry {
  State: string;
  LastChange?: string;
  CurrentChange?: string;
  DateUtcIso?: string;
}

const courierOf = (order: Order) => order.packageAttachment?.packages?.[0]?.courierStatus;

function buildTimeline(feed: FeedEntry[], order: Order): OrderTimelineEntry[] {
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
    steps.push(['delivered', courierOf(order)?.deliveredDate]);
  }
  return steps.flatMap(([state, date]) =>
    date ? { status: getLabel(state), date, isError: state === 'canceled' } : [],
  );
}

/** The courier's report overrides the feed, which overrides the platform's own status. */
function withCorrectedStatus(order: Order, feed: FeedEntry[]): Order {
  const courier = courierOf(order);
  const status = courier?.deliveredDate && courier.finished ? 'delivered' : feed[0]?.State;
  return isTrackingStatus(status)
    ? { ...order, status, statusDescription: getLabel(status) }
    : order;
}

async function getFeed(orderId: string): Promise<FeedEntry[]> {
  try {
    const url = `${environmentConstants.ADMIN_API}/feed/${pathSegment(orderId)}`;
    const { data } = await apiClient.get(url, { timeout: NOTIFICATIONS_TIMEOUT_MS });
    return cleanList<FeedEntry>(data || [], 'State');
  } catch (error) {
    sendLog(error, 'order.service.fetchOrderDetails.tracking');
    return [];
  }
}

/** Null when the order cannot be loaded. Never rejects. */
export async function fetchOrderDetails(orderId: string): Promise<OrderDetails | null> {
  try {
    const platformOrder = cleanRecord<Order>(await getOrder(orderId));
    const feed = await getFeed(orderId);
    const order = withCorrectedStatus(platformOrder, feed);
    return {
      orderId: order.orderId ?? orderId,
      status: order.status ?? '',
      statusDescription: order.statusDescription || getLabel(order.status),
      items: recordsWith(order.items).map((item) => ({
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
    return null;
  }
}
