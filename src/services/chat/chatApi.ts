import { isRecord, rejectHtml } from '../cleanResponse';
import { LIMIT } from '../http/limits';
import { asText } from './chatEvents';
import { environmentConstants } from '@/config/environmentConstants';
import { http } from '@/platform/http';

export interface ChatAvailability {
  is_in_attending_time?: boolean;
  blocked?: boolean;
  message_not_in_attending_time?: string;
}

export type ClientIdentification = { name: string } | { phone: string };

const BASE = `${environmentConstants.CHAT_API_BASE}/client`;
const withToken = (path: string, token: string) =>
  `${BASE}/${path}?recaptcha_token=${encodeURIComponent(token)}`;

/** The HTTP calls of the live-chat service. They carry a captcha token and no login. */
export const chatApi = {
  async getChatAvailable(saleType?: string): Promise<ChatAvailability> {
    const { data: text } = await http.get<string>(
      `${BASE}/chat-available?business_type=B2C${saleType ? `&sale_type=${saleType}` : ''}`,
      { responseType: 'text', ...LIMIT },
    );
    if (!text) throw new Error('chat-available failed: empty response');
    const record = availabilityRecord(JSON.parse(text));
    const flag = (value: unknown) => (typeof value === 'boolean' ? value : undefined);
    return {
      is_in_attending_time: flag(record.is_in_attending_time),
      blocked: flag(record.blocked),
      message_not_in_attending_time: asText(record.message_not_in_attending_time),
    };
  },

  /** The download address of an attachment. It is always an http or https address. */
  async getS3PresignedUrl(key: string, token: string): Promise<string> {
    const pieces = key.split('/');
    if (pieces.some((piece) => /^\.\.?$/.test(piece))) throw new Error('Invalid attachment key');
    const path = `get_s3_presigned_url/${pieces.map(encodeURIComponent).join('/')}`;
    const { data } = await http.get(withToken(path, token), LIMIT);
    const url = asText(data?.s3_presigned_url) ?? '';
    if (!/^https?:\/\//i.test(url)) throw new Error('s3_presigned_url missing in response');
    return url;
  },

  async sendClientIdentification(
    fields: ClientIdentification,
    hashconnection: string,
    token: string,
  ): Promise<void> {
    const url = withToken('send-client-identification', token);
    rejectHtml(await http.post(url, { ...fields, hashconnection }, LIMIT));
  },
};

function availabilityRecord(body: unknown): Record<string, unknown> {
  if (!isRecord(body)) return {};
  const { data } = body;
  return isRecord(data) && ('is_in_attending_time' in data || 'blocked' in data) ? data : body;
}
