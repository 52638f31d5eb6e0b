import { LIMIT } from '../http/limits';
import { rejectHtml } from '../http/rejectHtml';
import { flag, read, record, text, type ValueOf } from '../http/read';
import { environmentConstants } from '@/config/environmentConstants';
import { http } from '@/platform/http';
import { keyPath } from '@/utils/pathSegment';

const fields = { is_in_attending_time: flag, blocked: flag, message_not_in_attending_time: text };
const chatAvailability = record(fields);
/** Some responses hold the record in `data`. */
const availabilityResponse = record({ ...fields, data: chatAvailability });
export type ChatAvailability = ValueOf<typeof chatAvailability>;

export type ClientIdentification = { name: string } | { phone: string };

const BASE = `${environmentConstants.CHAT_API_BASE}/client`;
const withToken = (path: string, token: string) =>
  `${BASE}/${path}?recaptcha_token=${encodeURIComponent(token)}`;

/** The HTTP calls of the live-chat service. They carry a captcha token and no login. */
export const chatApi = {
  async getChatAvailable(saleType?: string): Promise<ChatAvailability> {
    const { data: body } = await http.get(
      `${BASE}/chat-available?business_type=B2C${saleType ? `&sale_type=${saleType}` : ''}`,
      { responseType: 'text', ...LIMIT },
    );
    if (!body) throw new Error('chat-available failed: empty response');
    const { data = {}, ...own } = read(availabilityResponse, JSON.parse(body));
    return 'is_in_attending_time' in data || 'blocked' in data ? data : own;
  },

  /** The download address of an attachment. It is always an http or https address. */
  async getS3PresignedUrl(key: string, token: string): Promise<string> {
    const url = withToken(`get_s3_presigned_url/${keyPath(key)}`, token);
    const { data } = await http.get(url, LIMIT);
    const { s3_presigned_url: address = '' } = read(record({ s3_presigned_url: text }), data);
    if (!/^https?:\/\//i.test(address)) throw new Error('s3_presigned_url missing in response');
    return address;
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
