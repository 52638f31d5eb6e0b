import { cleanList, cleanRecord, recordsWith } from './cleanResponse';

// Every amount in these records is in cents.

export interface OrderListEntry {
  orderId: string;
  creationDate?: string;
  /** False when the purchase was not completed. */
  orderIsComplete?: boolean;
  paymentNames?: string;
  status?: string;
  statusDescription?: string;
  totalValue?: number;
}

export interface OrderListPage {
  list: OrderListEntry[];
  paging: { pages?: number };
  /** The number of entries in the response, including those dropped for having no id. */
  received: number;
}

export interface OrderItem {
  uniqueId?: string;
  id?: string;
  productId?: string;
  name: string;
  nameComplete?: string;
  complementName?: string;
  description?: string;
  imageUrl?: string;
  detailUrl?: string;
  quantity: number;
  /** For one unit. */
  price?: number;
}

export interface OrderPackage {
  courier?: string;
  trackingNumber?: string;
  trackingUrl?: string;
  invoiceKey?: string;
  issuanceDate?: string;
  courierStatus?: { deliveredDate?: string; finished?: boolean };
}

export interface OrderPayment {
  paymentSystem?: string;
  paymentSystemName?: string;
  value?: number;
  /** The boleto's page. */
  url?: string;
  installments?: number;
  firstDigits?: string;
  lastDigits?: string;
}

export interface OrderAddress {
  receiverName?: string;
  street?: string;
  neighborhood?: string;
  city?: string;
  state?: string;
  postalCode?: string;
  country?: string;
}

/** An order as the commerce platform keeps it. */
export interface CommerceOrder {
  orderId: string;
  creationDate?: string;
  status: string;
  statusDescription: string;
  value?: number;
  items: OrderItem[];
  totals: { id?: string; name?: string; value?: number }[];
  /** `transitTime` holds the number of business days, as in "5bd". */
  shippingData: { address: OrderAddress; logisticsInfo: { transitTime?: string }[] };
  packageAttachment: { packages: OrderPackage[] };
  paymentData: { transactions: { payments: OrderPayment[] }[] };
  authorizedDate?: string;
  invoicedDate?: string;
  cancellationData?: { CancellationDate?: string };
  itemMetadata?: { Items?: object[] };
  marketingData?: { coupon?: string };
}

export interface OrderStatusFeedEntry {
  State: string;
  CurrentChange?: string;
  LastChange?: string;
  DateUtcIso?: string;
}

type RawEntry = Partial<OrderListEntry> & {
  marketPlaceOrderId?: string;
  sequence?: string | number;
};

const getOrderKey = ({ orderId, marketPlaceOrderId, sequence }: RawEntry) =>
  String(orderId || marketPlaceOrderId || sequence || '');

export function cleanOrderListPage(body: unknown): OrderListPage {
  const { list, paging = {} } = cleanRecord<{ list?: RawEntry[]; paging?: object }>(body);
  return {
    list: recordsWith(list)
      .map((entry) => ({ ...entry, orderId: getOrderKey(entry) }))
      .filter(({ orderId }) => orderId),
    paging,
    received: Array.isArray(list) ? list.length : 0,
  };
}

export function cleanOrder(body: unknown, orderId: string): CommerceOrder {
  const order = cleanRecord<Partial<CommerceOrder>>(body);
  const { packageAttachment, shippingData, paymentData } = order;
  if (!Array.isArray(packageAttachment?.packages)) throw new Error('The response is not an order');
  return {
    orderId,
    status: '',
    statusDescription: '',
    ...order,
    items: recordsWith<Partial<OrderItem>>(order.items).map((item) => ({
      name: '',
      ...item,
      // Some orders hold it as text, which a sum would append.
      quantity: Number(item.quantity ?? 1),
    })),
    totals: recordsWith(order.totals),
    shippingData: {
      address: shippingData?.address ?? {},
      logisticsInfo: recordsWith(shippingData?.logisticsInfo),
    },
    packageAttachment: { packages: recordsWith(packageAttachment.packages) },
    paymentData: {
      transactions: recordsWith(paymentData?.transactions).map(({ payments }) => ({
        payments: recordsWith(payments),
      })),
    },
  };
}

export const cleanFeed = (body: unknown) => cleanList<OrderStatusFeedEntry>(body, 'State');
