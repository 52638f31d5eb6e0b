import { flag, list, number, record, text, type ValueOf } from '../http/read';

// The inbox as it is stored on the device. This file is part of the first load.

const timelineEntry = record(
  {
    /** The step's label. */
    status: text,
    date: text,
    isError: flag,
  },
  'status',
  'date',
  'isError',
);
export type OrderTimelineEntry = ValueOf<typeof timelineEntry>;

const orderedItem = record(
  { id: text, name: text, imageUrl: text, quantity: number, price: number },
  'imageUrl',
  'quantity',
  'price',
);

/** The summary of an order that its notification carries. Amounts are in cents. */
const orderDetails = record(
  {
    orderId: text,
    status: text,
    statusDescription: text,
    items: list(orderedItem),
    /** Oldest step first. */
    timeline: list(timelineEntry),
    creationDate: text,
    value: number,
  },
  'orderId',
  'status',
  'statusDescription',
  'items',
  'timeline',
  'value',
);
export type OrderDetails = ValueOf<typeof orderDetails>;

/** What a notification opens. */
export const link = record({ name: text, type: text, id: text });

/** An inbox entry about an order, or about a ticket when the back end reports the change. */
export const productNotification = record(
  {
    id: text,
    title: text,
    description: text,
    image: text,
    createdAt: text,
    isRead: flag,
    /** The id of the order or the ticket. */
    productId: text,
    link,
    /** Missing without an order id, or when the order could not be loaded. */
    orderDetails,
  },
  'id',
  'title',
  'description',
  'image',
  'createdAt',
  'isRead',
);
export type ProductNotification = ValueOf<typeof productNotification>;
