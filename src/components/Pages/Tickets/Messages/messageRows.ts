import type { Attachment } from '../attachments/useAttachmentPreview';
import { formatDate } from '../formatDate';
import { getMessageAttachments, type ProtocolMessage } from '@/services/tickets/protocolRecords';

/** One bubble: an attachment or a text. */
export interface ProtocolChatMessage {
  type: 'agent' | 'user';
  time: string;
  content?: string;
  attachment?: Attachment;
}

/** The rows in the order received. A message's files come before its text. */
export const transformMessages = (messages: ProtocolMessage[]): ProtocolChatMessage[] =>
  messages.flatMap((each) => {
    const type = (each.agent || each.sender_type) === 'CLIENT' ? 'user' : 'agent';
    const row = { type, time: formatDate(each.date) } as const;
    return [
      ...getMessageAttachments(each).map((attachment) => ({ ...row, attachment })),
      ...(each.message?.trim() ? [{ ...row, content: each.message }] : []),
    ];
  });
