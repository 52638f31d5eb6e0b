import { isRecord } from '../cleanResponse';

type Members = Record<string, unknown>;

/** An incoming frame: the members of its `data`, overridden by its own. Nothing in it is trusted. */
export type ChatSocketEvent = Members & { action?: unknown };

export interface ChatAttachment {
  name: string;
  /** The key of the stored file, for `getS3PresignedUrl`. */
  s3Key?: string;
  mimeType?: string;
  localBase64?: string;
}

export const dataOf = ({ data }: Members): Members => (isRecord(data) ? data : {});

/** A text or number as text; undefined for any other value. */
export const asText = (value: unknown): string | undefined =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;

export const stripTags = (markup: string) => markup.replace(/<[^>]*>/g, '');

/** The JSON object in a socket message, or undefined when it holds none. */
export function parseFrame(text: unknown): Members | undefined {
  try {
    const frame: unknown = JSON.parse(String(text));
    return isRecord(frame) ? frame : undefined;
  } catch {
    return undefined;
  }
}

export function normalizePayload(frame: Members, ownHash: string): ChatSocketEvent {
  const data = dataOf(frame);
  const name = frame.action ?? data.action ?? frame.type ?? data.type;
  const event = { ...data, ...frame, action: typeof name === 'string' ? name.toUpperCase() : name };
  return { ...event, action: resolveTypingAction(event, ownHash) ?? event.action };
}

export function resolveTypingAction(
  payload: Members,
  ownHash = '',
): 'TYPING' | 'TYPING_OFF' | undefined {
  const data = dataOf(payload);
  const all = { ...data, ...payload };
  const action = asText(all.action ?? payload.type ?? data.type)?.toLowerCase() ?? '';
  const flag = all.is_typing ?? all.isTyping;
  const publisher = asText(all.publisher_hashconnection ?? all.publisherHashconnection);
  const subscriber = asText(all.subscriber_hashconnection ?? all.subscriberHashconnection);

  if (ownHash && publisher === ownHash) return undefined;
  if (ownHash && subscriber && subscriber !== ownHash) return undefined;
  if (['typing_off', 'attendant_typing_off'].includes(action)) return 'TYPING_OFF';
  if (['typing', 'typing_message', 'attendant_typing'].includes(action)) {
    return flag === false ? 'TYPING_OFF' : 'TYPING';
  }
  const isAboutTyping = action === 'viewed' || (subscriber && ownHash) || publisher;
  if (typeof flag === 'boolean' && isAboutTyping) return flag ? 'TYPING' : 'TYPING_OFF';
  return undefined;
}

export function parseAttendantPayload(event: ChatSocketEvent) {
  const sent = event.message ?? dataOf(event).message;
  const message = typeof sent === 'string' ? sent : '';
  const files = event.attachments ?? dataOf(event).attachments;
  return {
    content: stripTags(message).trim(),
    htmlContent: /<\/?[a-z][\s\S]*>/i.test(message) ? message : undefined,
    attachments: Array.isArray(files) ? files.filter(isRecord).map(toAttachment) : [],
  };
}

const toAttachment = (file: Members): ChatAttachment => ({
  name: asText(file.name) ?? 'Arquivo',
  s3Key: asText(file.s3_key ?? file.s3BucketFilename ?? file.key),
  mimeType: asText(file.type ?? file.mime_type),
  localBase64: asText(file.base64_content ?? file.base64),
});
