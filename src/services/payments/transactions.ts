import { rejectHtml } from '../http/rejectHtml';
import { apiClient } from '../http/apiClient';
import { readBack } from '../http/lateReads';
import { orderFormUrl, type PaymentMethodEntry } from '../checkout/orderForm';
import { pathSegment } from '@/utils/pathSegment';

// These requests are never retried, because each may have been carried out although its response
// was lost. The timeout keeps a dead connection from blocking the customer.
export const CALLBACK_LIMIT_MS = 60_000;
const LIMIT = { timeout: CALLBACK_LIMIT_MS };

export interface TransactionRequest {
  /** Both values are in cents. */
  value?: number;
  referenceValue?: number;
  interestValue: number;
  /** The order form's id. */
  referenceId?: string;
  recaptchaKey: string;
  recaptchaToken: string;
}

export interface TransactionAnswer {
  /** `id` is the merchant's name. */
  merchantTransactions: { id: string; transactionId: string }[];
  orderGroup: string;
  /** Each seller gets a separate order. */
  sellers?: unknown[] | null;
}

/** Opens the order. The returned cookies must be sent with the gateway callback. */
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
  rejectHtml(await apiClient.post(url, payments, LIMIT));
}

/** The callback's response. Which fields it has depends on the payment method. */
export interface GatewayAnswer {
  /** For Pix: JSON text in `appPayload`. */
  paymentAuthorizationAppCollection?: { appPayload?: string }[];
  /** For the wallet. */
  RedirectResponseCollection?: { redirectUrl?: string }[];
}

/** Makes the gateway process the payment. Once this has succeeded, the order is placed. */
export async function processGatewayCallback(
  orderGroup: string,
  cookies: string,
): Promise<GatewayAnswer> {
  const url = `/api/checkout/pub/gatewayCallback/${pathSegment(orderGroup)}`;
  const config = { ...LIMIT, headers: { Cookie: cookies } };
  const { data } = await readBack(apiClient.post(url, undefined, config));
  // A captive portal can answer 200 with HTML, and a proxy with nothing. Neither confirms the order.
  if (!data || typeof data !== 'object') throw new Error('The response is not from the gateway');
  return data;
}

export interface TransactionPayment {
  fields?: { name: string; value: string }[];
}

export async function getTransactionPayments(transactionId: string): Promise<TransactionPayment[]> {
  const url = `/api/pvt/transactions/${pathSegment(transactionId)}/payments`;
  const { data } = await apiClient.get<TransactionPayment[]>(url, LIMIT);
  return data;
}
