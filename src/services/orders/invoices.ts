import { apiClient } from '../http/apiClient';
import { read, record, text } from '../http/read';
import { environmentConstants } from '@/config/environmentConstants';
import { pathSegment } from '@/utils/pathSegment';

/** The electronic invoice ("Nota Fiscal"): a PDF in Base64. */
export async function getNF(invoiceKey: string): Promise<string> {
  const url = `${environmentConstants.ADMIN_API}/nf/${pathSegment(invoiceKey)}`;
  const { data } = await apiClient.get(url, { timeout: 60_000 });
  const { body } = read(record({ body: text }), data);
  if (!body) throw new Error('The response holds no invoice');
  return body;
}
