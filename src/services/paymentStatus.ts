import { cleanRecord } from './cleanResponse';
import { apiClient } from './http/apiClient';
import { environmentConstants } from '@/config/environmentConstants';
import { http } from '@/platform/http';
import { pathSegment } from '@/utils/pathSegment';

const timeout = 30_000;

export async function isPixPaid(transactionId: string, paymentId: string): Promise<boolean> {
  const path = `io/_v/private/pix/status/${pathSegment(transactionId)}/payments/${pathSegment(paymentId)}`;
  const { data } = await apiClient.get(environmentConstants.VTEX_END_POINT + path, { timeout });
  return cleanRecord<{ status?: string }>(data).status !== 'waiting';
}

/** Uses the plain client: `statusUrl` belongs to the wallet, which must not get the app token. */
export async function isWalletPaid(statusUrl: string, paymentKey: string): Promise<boolean> {
  const headers = { 'X-VTEX-API-AppToken': paymentKey };
  const { data } = await http.get(statusUrl, { headers, timeout });
  const { status } = cleanRecord<{ status?: string }>(data);
  return !!status && !['undefined', 'waiting', 'pending'].includes(status);
}
