import { LIMIT } from '../http/limits';
import { flag, read, record, text } from '../http/read';
import { environmentConstants } from '@/config/environmentConstants';
import { createHttpClient } from '@/platform/http';

const portal = createHttpClient({ baseURL: environmentConstants.PONTIVA_API, ...LIMIT });

/** Whether the portal chat is attending now. */
export async function getChatConfig() {
  const { data } = await portal.get('/no-auth/ms-chat/is-in-attending-time?businessType=B2C');
  const config = read(record({ isInAttendingTime: flag, message: text }), data);
  return { isInAttendingTime: Boolean(config.isInAttendingTime), message: config.message ?? '' };
}
