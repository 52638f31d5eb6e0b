import {
  flag,
  list,
  listInPlace,
  number,
  raw,
  read,
  record,
  text,
  type ValueOf,
} from '../http/read';

// Every amount in these records is in cents.

const listFields = {
  orderId: text,
  creationDate: text,
  /** False when the purchase was not completed. */
  orderIsComplete: flag,
  paymentNames: text,
  status: text,
  statusDescription: text,
  totalValue: number,
};
const orderListPage = record({
  list: listInPlace(record({ ...listFields, marketPlaceOrderId: text, sequence: text }), {}),
  paging: record({ pages: number }),
});

/** Each entry has the first id that its record holds. */
export function readOrderListPage(body: unknown) {
  const { list: entries = [], paging = {} } = read(orderListPage, body);
  return {
    list: entries
      .map(({ marketPlaceOrderId, sequence, ...entry }) => ({
        ...entry,
        orderId: entry.orderId || marketPlaceOrderId || sequence || '',
      }))
      .filter(({ orderId }) => orderId),
    paging,
    /** The number of entries in the response, including those dropped for having no id. */
    received: entries.length,
  };
}

type OrderListPage = ReturnType<typeof readOrderListPage>;
export type OrderListEntry = OrderListPage['list'][number];

const orderPackage = record({
  courier: text,
  trackingNumber: text,
  trackingUrl: text,
  invoiceKey: text,
  issuanceDate: text,
  courierStatus: record({ deliveredDate: text, finished: flag }),
});
export type OrderPackage = ValueOf<typeof orderPackage>;

const orderPayment = record({
  paymentSystem: text,
  paymentSystemName: text,
  value: number,
  /** The boleto's page. */
  url: text,
  installments: number,
  firstDigits: text,
  lastDigits: text,
});
export type OrderPayment = ValueOf<typeof orderPayment>;

const orderAddress = record({
  receiverName: text,
  street: text,
  neighborhood: text,
  city: text,
  state: text,
  postalCode: text,
  country: text,
});
export type OrderAddress = ValueOf<typeof orderAddress>;

const commerceOrder = record(
  {
    orderId: text,
    creationDate: text,
    status: text,
    statusDescription: text,
    value: number,
    items: list(
      record({
        uniqueId: text,
        id: text,
        productId: text,
        name: text,
        nameComplete: text,
        complementName: text,
        description: text,
        imageUrl: text,
        detailUrl: text,
        quantity: number,
        /** For one unit. */
        price: number,
        isGift: flag,
      }),
    ),
    totals: list(record({ id: text, name: text, value: number })),
    shippingData: record({
      address: orderAddress,
      /** `transitTime` holds the number of business days, as in "5bd". */
      logisticsInfo: list(record({ transitTime: text })),
    }),
    packageAttachment: record({ packages: list(orderPackage) }, 'packages'),
    paymentData: record({ transactions: list(record({ payments: list(orderPayment) })) }),
    authorizedDate: text,
    invoicedDate: text,
    cancellationData: record({ CancellationDate: text }),
    itemMetadata: record({ Items: list(raw) }),
    marketingData: record({ coupon: text }),
  },
  'packageAttachment',
);

/** An order as the commerce platform keeps it. */
export function readOrder(body: unknown, orderId: string) {
  const order = read(commerceOrder, body);
  const { items = [], totals = [], shippingData = {}, paymentData = {} } = order;
  const { address = {}, logisticsInfo = [] } = shippingData;
  return {
    status: '',
    statusDescription: '',
    ...order,
    orderId: order.orderId ?? orderId,
    items: items.map((item) => ({ name: '', quantity: 1, ...item })),
    totals,
    shippingData: { address, logisticsInfo },
    paymentData: {
      transactions: (paymentData.transactions ?? []).map(({ payments = [] }) => ({ payments })),
    },
  };
}

export type CommerceOrder = ReturnType<typeof readOrder>;
export type OrderItem = CommerceOrder['items'][number];

export const orderStatusFeed = list(
  record({ State: text, CurrentChange: text, LastChange: text, DateUtcIso: text }, 'State'),
);
export type OrderStatusFeedEntry = ValueOf<typeof orderStatusFeed>[number];
