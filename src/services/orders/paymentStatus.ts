import { apiClient } from '../http/apiClient';
import { LIMIT } from '../http/limits';
import { read, record, text } from '../http/read';
import { environmentConstants } from '@/config/environmentConstants';
import { http } from '@/platform/http';
import { pathSegment } from '@/utils/pathSegment';

/** A response without a status says nothing about the payment, which then counts as unpaid. */
const paymentStatus = record({ status: text });

export async function isPixPaid(transactionId: string, paymentId: string): Promise<boolean> {
  const path = `io/_v/private/pix/status/${pathSegment(transactionId)}/payments/${pathSegment(paymentId)}`;
  const { data } = await apiClient.get(environmentConstants.VTEX_END_POINT + path);
  const { status } = read(paymentStatus, data);
  return !!status && status !== 'waiting';
}

/** Uses the plain client: `statusUrl` belongs to the wallet, which must not get the app token. */
export async function isWalletPaid(statusUrl: string, paymentKey: string): Promise<boolean> {
  const headers = { 'X-VTEX-API-AppToken': paymentKey };
  const { data } = await http.get(statusUrl, { ...LIMIT, headers });
  const { status } = read(paymentStatus, data);
  return !!status && !['undefined', 'waiting', 'pending'].includes(status);
}
