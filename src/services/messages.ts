import { cleanList, rejectHtml } from './cleanResponse';
import { apiClient } from './http/apiClient';
import { environmentConstants } from '@/config/environmentConstants';
import { emailSegment, pathSegment } from '@/utils/pathSegment';

export interface InboxMessage {
  id: string | number;
  /** HTML. */
  content: string;
  created_at?: string;
  read?: boolean;
}

const MESSAGES = `${environmentConstants.ADMIN_API}/messages`;
const timeout = 30_000;

export async function getMessages(user: string): Promise<InboxMessage[]> {
  const { data } = await apiClient.get(`${MESSAGES}/user/${emailSegment(user)}`, { timeout });
  return cleanList<InboxMessage>(data, 'id', 'content');
}

export const changeMessage = (user: string, id: InboxMessage['id'], action: 'read' | 'delete') =>
  apiClient.put(`${MESSAGES}/${pathSegment(id)}/${action}`, { user });

export async function deleteMessages(user: string, ids: InboxMessage['id'][]): Promise<void> {
  const url = `${MESSAGES}/user/deleteMany`;
  rejectHtml(await apiClient.delete(url, { data: { user, ids }, timeout }));
}
