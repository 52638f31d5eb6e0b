import { apiClient } from '../http/apiClient';
import { read, record, text } from '../http/read';
import { buildSettings } from '@/config/environmentConstants';

/** `content` is HTML. */
const brandContent = record({ image: text, content: text });

export async function featchApiBrandContent() {
  const { ADMIN_API, BRAND_CONTENT_ID } = buildSettings;
  const { data } = await apiClient.get(`${ADMIN_API}/brand-content/${BRAND_CONTENT_ID}`);
  return read(brandContent, data);
}
