import { cleanRecord } from './cleanResponse';
import { apiClient } from './http/apiClient';
import { buildSettings } from '@/config/environmentConstants';

interface BrandContentRecord {
  image?: string;
  /** HTML. */
  content?: string;
}

export async function featchApiBrandContent(): Promise<BrandContentRecord> {
  const { ADMIN_API, BRAND_CONTENT_ID } = buildSettings;
  return cleanRecord((await apiClient.get(`${ADMIN_API}/brand-content/${BRAND_CONTENT_ID}`)).data);
}
