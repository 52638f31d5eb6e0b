import type { Attachment } from '../attachments/useAttachmentPreview';
import { formatDate } from '../formatDate';
import { getMessageAttachments, type ProtocolMessage } from '@/services/tickets/protocolRecords';
import type { FileUpload } from '@/services/tickets/protocolsServices';

export interface Answer {
  message?: string;
  attachments: FileUpload[];
}

/** One bubble: an attachment or a text. */
export interface ProtocolChatMessage {
  type: 'agent' | 'user';
  time: string;
  content?: string;
  attachment?: Attachment;
}

const isFromCustomer = ({ agent, sender_type }: ProtocolMessage) =>
  (agent || sender_type) === 'CLIENT';

/** How many of the customer's messages have the text of this answer or, without one, its file. */
export const countSent = (
  messages: ProtocolMessage[],
  { message, attachments }: Pick<ProtocolMessage, 'message' | 'attachments'>,
) =>
  messages.filter(
    (each) =>
      isFromCustomer(each) &&
      (message
        ? each.message?.trim() === message.trim()
        : getMessageAttachments(each).some(({ name }) => name === attachments?.[0]?.name)),
  ).length;

export interface SentAnswer {
  message: ProtocolMessage;
  /** How many such messages there were before it. */
  before: number;
}

/** The loaded conversation with the answers that it doesn't show yet. */
export const withSent = (loaded: ProtocolMessage[], sent: SentAnswer[]): ProtocolMessage[] => [
  ...loaded,
  ...sent
    .filter((each) => countSent(loaded, each.message) <= each.before)
    .map((each) => each.message),
];

/** The rows in the order received. A message's files come before its text. */
export const transformMessages = (messages: ProtocolMessage[]): ProtocolChatMessage[] =>
  messages.flatMap((each) => {
    const type = isFromCustomer(each) ? 'user' : 'agent';
    const row = { type, time: formatDate(each.date) } as const;
    return [
      ...getMessageAttachments(each).map((attachment) => ({ ...row, attachment })),
      ...(each.message?.trim() ? [{ ...row, content: each.message }] : []),
    ];
  });
