import { apiClient } from './http/apiClient';
import { orderFormUrl, type PaymentMethodEntry } from './orderForm';
import { pathSegment } from '@/utils/pathSegment';

// None of these is ever sent again by itself, whatever became of it: each may have been carried out
// although no answer came. A dead line must not hold the shopper for ever, though.
const LIMIT = { timeout: 60_000 };

export interface TransactionRequest {
  /** Cents, both. */
  value?: number;
  referenceValue?: number;
  interestValue: number;
  /** The cart. */
  referenceId?: string;
  recaptchaKey: string;
  recaptchaToken: string;
}

export interface TransactionAnswer {
  /** `id` is the merchant's name. */
  merchantTransactions: { id: string; transactionId: string }[];
  orderGroup: string;
  /** Each of them gets an order of his own. */
  sellers?: unknown[];
}

/** Opens the order, which the callback below ends. The cookies are the transaction's own. */
export async function startTransaction(orderFormId: string, request: TransactionRequest) {
  const url = `${orderFormUrl(orderFormId)}/transaction`;
  const { data, headers } = await apiClient.post<TransactionAnswer>(url, request, LIMIT);
  return { answer: data, cookies: [headers['set-cookie'] ?? []].flat().join('; ') };
}

export async function sendPayments(
  transactionId: string,
  payments: PaymentMethodEntry[],
): Promise<void> {
  const url = `/api/pub/transactions/${pathSegment(transactionId)}/payments`;
  await apiClient.post(url, payments, LIMIT);
}

/** What the gateway gives for the way of paying; every part may be missing. */
export interface GatewayAnswer {
  /** Of Pix: JSON text in `appPayload`. */
  paymentAuthorizationAppCollection?: { appPayload?: string }[];
  /** Of the wallet. */
  RedirectResponseCollection?: { redirectUrl?: string }[];
}

/** Has the payment made. Once this has answered, the order is placed. */
export async function processGatewayCallback(
  orderGroup: string,
  cookies: string,
): Promise<GatewayAnswer> {
  const url = `/api/checkout/pub/gatewayCallback/${pathSegment(orderGroup)}`;
  const { data } = await apiClient.post(url, undefined, { ...LIMIT, headers: { Cookie: cookies } });
  return data || {};
}

export interface TransactionPayment {
  fields?: { name: string; value: string }[];
}

export async function getTransactionPayments(transactionId: string): Promise<TransactionPayment[]> {
  const url = `/api/pvt/transactions/${pathSegment(transactionId)}/payments`;
  const { data } = await apiClient.get<TransactionPayment[]>(url, LIMIT);
  return data;
}
