import { flag, list, readJson, record, text, type ValueOf } from '../http/read';
import { hasTags, stripTags } from '@/utils/html';

export interface ChatAttachment {
  name: string;
  /** The key of the stored file, for `getS3PresignedUrl`. */
  s3Key?: string;
  mimeType?: string;
  localBase64?: string;
}

const attachedFile = record({
  name: text,
  s3_key: text,
  s3BucketFilename: text,
  key: text,
  type: text,
  mime_type: text,
  base64_content: text,
  base64: text,
});

/** The service has two names for several fields, and puts them into the frame or into its `data`. */
const fields = {
  action: text,
  type: text,
  message: text,
  attachments: list(attachedFile),
  attendant_name: text,
  attendantName: text,
  position: text,
  protocol: text,
  error_message: text,
  i18n_message: text,
  is_typing: flag,
  isTyping: flag,
  publisher_hashconnection: text,
  publisherHashconnection: text,
  subscriber_hashconnection: text,
  subscriberHashconnection: text,
};
const chatFrame = record({ ...fields, data: record(fields) });

/** An incoming frame: the fields of its `data`, overridden by its own. */
export type ChatSocketEvent = ValueOf<typeof chatFrame>;

/** The event in a socket message, or undefined when it holds no JSON object. */
export function readChatEvent(message: unknown, ownHash: string): ChatSocketEvent | undefined {
  const frame = readJson(chatFrame, String(message));
  if (!frame) return undefined;
  const { data = {} } = frame;
  const name = frame.action ?? data.action ?? frame.type ?? data.type;
  const event = { ...data, ...frame, action: name?.toUpperCase() };
  return { ...event, action: resolveTypingAction(event, ownHash) ?? event.action };
}

export function resolveTypingAction(
  event: ChatSocketEvent,
  ownHash = '',
): 'TYPING' | 'TYPING_OFF' | undefined {
  const all = { ...event.data, ...event };
  const action = (all.action ?? all.type)?.toLowerCase() ?? '';
  const isTyping = all.is_typing ?? all.isTyping;
  const publisher = all.publisher_hashconnection ?? all.publisherHashconnection;
  const subscriber = all.subscriber_hashconnection ?? all.subscriberHashconnection;

  if (ownHash && publisher === ownHash) return undefined;
  if (ownHash && subscriber && subscriber !== ownHash) return undefined;
  if (['typing_off', 'attendant_typing_off'].includes(action)) return 'TYPING_OFF';
  if (['typing', 'typing_message', 'attendant_typing'].includes(action)) {
    return isTyping === false ? 'TYPING_OFF' : 'TYPING';
  }
  const isAboutTyping = action === 'viewed' || (subscriber && ownHash) || publisher;
  if (isTyping !== undefined && isAboutTyping) return isTyping ? 'TYPING' : 'TYPING_OFF';
  return undefined;
}

export function parseAttendantPayload({ message = '', attachments = [] }: ChatSocketEvent) {
  return {
    content: stripTags(message).trim(),
    htmlContent: hasTags(message) ? message : undefined,
    attachments: attachments.map(toAttachment),
  };
}

const toAttachment = (file: ValueOf<typeof attachedFile>): ChatAttachment => ({
  name: file.name ?? 'Arquivo',
  s3Key: file.s3_key ?? file.s3BucketFilename ?? file.key,
  mimeType: file.type ?? file.mime_type,
  localBase64: file.base64_content ?? file.base64,
});
