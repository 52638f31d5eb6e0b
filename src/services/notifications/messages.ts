import { rejectHtml } from '../http/rejectHtml';
import { apiClient } from '../http/apiClient';
import { readBack } from '../http/lateReads';
import { flag, id, list, read, record, text, type ValueOf } from '../http/read';
import { environmentConstants } from '@/config/environmentConstants';
import { emailSegment, pathSegment } from '@/utils/pathSegment';

const inboxMessage = record(
  {
    id,
    /** HTML. */
    content: text,
    created_at: text,
    read: flag,
  },
  'id',
  'content',
);
export type InboxMessage = ValueOf<typeof inboxMessage>;

const MESSAGES = `${environmentConstants.ADMIN_API}/messages`;

export async function getMessages(user: string): Promise<InboxMessage[]> {
  const { data } = await apiClient.get(`${MESSAGES}/user/${emailSegment(user)}`);
  return read(list(inboxMessage), data);
}

export const changeMessage = (user: string, id: InboxMessage['id'], action: 'read' | 'delete') =>
  readBack(apiClient.put(`${MESSAGES}/${pathSegment(id)}/${action}`, { user }));

export async function deleteMessages(user: string, ids: InboxMessage['id'][]): Promise<void> {
  const url = `${MESSAGES}/user/deleteMany`;
  await readBack(apiClient.delete(url, { data: { user, ids } }).then(rejectHtml));
}
