import { cleanRecord } from '../cleanResponse';
import { LIMIT } from '../http/limits';
import { environmentConstants } from '@/config/environmentConstants';
import { createHttpClient } from '@/platform/http';

const portal = createHttpClient({ baseURL: environmentConstants.PONTIVA_API, ...LIMIT });

/** Whether the portal chat is attending now. */
export async function getChatConfig() {
  const { data } = await portal.get('/no-auth/ms-chat/is-in-attending-time?businessType=B2C');
  const config = cleanRecord<{ isInAttendingTime?: boolean; message?: string }>(data);
  return { isInAttendingTime: Boolean(config.isInAttendingTime), message: config.message ?? '' };
}
