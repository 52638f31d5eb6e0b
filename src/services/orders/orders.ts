import type { AxiosRequestConfig } from 'axios';
import { apiClient } from '../http/apiClient';
import { bearer } from '../http/bearerToken';
import { readBack } from '../http/lateReads';
import { rejectHtml } from '../http/rejectHtml';
import { accountCookies } from '../http/sessionCookie';
import { number, read, record } from '../http/read';
import { customerKey } from '../session/currentCustomer';
import { type CommerceOrder, orderStatusFeed, readOrder, readOrderListPage } from './orderRecords';
import { withDisplayedStatus } from './orderStatus';
import { environmentConstants } from '@/config/environmentConstants';
import { isHttpError } from '@/platform/http';
import { emailSegment, pathSegment } from '@/utils/pathSegment';

const { ADMIN_API, VTEX_URL } = environmentConstants;

/** Every order that a list has named in this run, with the e-mail of the list's customer. */
const listedOwners = new Map<string, string>();

async function requestOrderList(
  login: string,
  page: number,
  headers: AxiosRequestConfig['headers'],
) {
  const url = `${ADMIN_API}/orders/${emailSegment(login)}?page=${page}`;
  const orders = readOrderListPage((await apiClient.get(url, { headers })).data);
  for (const { orderId } of orders.list) listedOwners.set(orderId, customerKey(login));
  return orders;
}

/** Up to 5 orders, newest first. Pages start at 1. The customer's token is the bearer. */
export const getOrderList = (login: string, userToken: string, page: number) =>
  requestOrderList(login, page, { Authorization: bearer(userToken) });

/** The same list, with the customer's token in the session cookies and the app's as the bearer. */
export const getOrderListByCookie = (login: string, userToken: string, page: number) =>
  requestOrderList(login, page, { cookie: accountCookies(userToken) });

/** Whether the customer's list holds the order. Pages are requested only until it is found. */
export async function isInOrderList(login: string, userToken: string, orderId: string) {
  const isListed = () => listedOwners.get(orderId) === customerKey(login);
  for (let page = 1, pages = 1; page <= pages && !isListed(); page += 1) {
    const { paging, received } = await getOrderListByCookie(login, userToken, page);
    pages = received ? (paging.pages ?? 1) : 0;
  }
  return isListed();
}

const requestOrder = (orderId: string) =>
  apiClient.get(`api/oms/pvt/orders/${pathSegment(orderId)}`);

/** The order with the platform's own status. */
export const getOrder = async (orderId: string) =>
  readOrder((await requestOrder(orderId)).data, orderId);

/** Every status of the order so far, newest first. */
export async function getOrderFeed(orderId: string) {
  const { data } = await apiClient.get(`${ADMIN_API}/feed/${pathSegment(orderId)}`);
  return read(orderStatusFeed, data || []);
}

/** The order as a card in a list shows it. The feed is read only while there is no package. */
export async function getOrderForCard(orderId: string): Promise<CommerceOrder> {
  const order = await getOrder(orderId);
  const feed = order.packageAttachment.packages.length ? [] : await getOrderFeed(orderId);
  return withDisplayedStatus(order, feed);
}

/** The order as its details page shows it, with its feed. */
export async function getOrderWithFeed(orderId: string) {
  const order = await getOrder(orderId);
  const feed = await getOrderFeed(orderId);
  return { order: withDisplayedStatus(order, feed), feed };
}

/** For how many minutes after its creation an order can be cancelled. */
export async function getCancellationMinutes(): Promise<number> {
  const { data } = await apiClient.get(`${ADMIN_API}/home/cancellation-time`);
  return read(record({ orderCancellationTime: number }), data).orderCancellationTime ?? 0;
}

/** The platform confirms the cancellation later, in the order's status. */
export async function requestCancellation(orderId: string, userToken: string): Promise<void> {
  const url = `${VTEX_URL}api/checkout/pub/orders/${pathSegment(orderId)}/user-cancel-request`;
  const reason = 'Não quero mais este produto.';
  const headers = { cookie: accountCookies(userToken) };
  await readBack(apiClient.post(url, { reason }, { headers }).then(rejectHtml));
}

/**
 * 'unpaid' is an order that exists but awaits its payment, which may still be refused. 'incomplete'
 * is not final either: the gateway may still be processing the payment.
 */
export type OrderOutcome = 'placed' | 'unpaid' | 'refused' | 'incomplete';

const OUTCOMES: Record<string, OrderOutcome | undefined> = {
  incomplete: 'incomplete',
  'order-created': 'unpaid',
  'on-order-completed': 'unpaid',
  'payment-pending': 'unpaid',
  'payment-denied': 'refused',
  canceled: 'refused',
};

/** Whether the platform holds the order. Rejects when it can't be asked or gives no status. */
export async function getOrderOutcome(orderId: string): Promise<OrderOutcome> {
  try {
    const { status } = (await requestOrder(orderId)).data;
    // A captive portal can answer 200 with HTML instead of an order.
    if (typeof status !== 'string') throw new Error('The response is not an order');
    return OUTCOMES[status] ?? 'placed';
  } catch (error) {
    if (isHttpError(error) && error.response?.status === 404) return 'incomplete';
    throw error;
  }
}
