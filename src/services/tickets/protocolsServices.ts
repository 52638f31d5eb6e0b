import type { AxiosRequestConfig } from 'axios';
import { rejectHtml } from '../http/rejectHtml';
import { bearer } from '../http/bearerToken';
import { readBack } from '../http/lateReads';
import { LIMIT, TRANSFER_LIMIT } from '../http/limits';
import { read } from '../http/read';
import {
  type BusinessType,
  clientPrefill,
  protocolDetails,
  type ProtocolId,
  type ProtocolPage,
  protocolPage,
  type ProtocolRecord,
} from './protocolRecords';
import { protocolsAuthService } from './protocolsAuthService';
import { environmentConstants } from '@/config/environmentConstants';
import { http } from '@/platform/http';
import { keyPath, pathSegment } from '@/utils/pathSegment';

const { ADMIN_API, PROTOCOLS_API } = environmentConstants;
const OPEN = `${PROTOCOLS_API}/no-auth/ms-ticket/v1`;
const AUTH = `${PROTOCOLS_API}/auth/ms-ticket-faleconosco`;
const { withAuthRetry } = protocolsAuthService;

const authorized = (token: string) => ({ headers: { Authorization: bearer(token) } });
const limitOf = ({ attachments }: { attachments: FileUpload[] }) =>
  attachments.length ? TRANSFER_LIMIT : LIMIT;

export const MAX_FILE_BYTES = 2 * 1024 * 1024;

/** `content` is Base64 without a prefix. */
export interface FileUpload {
  name: string;
  content: string;
}

export interface NewProtocolBody {
  name: string;
  email: string;
  phone: string;
  document: string;
  order_id: string;
  subject: string[];
  message: string;
  attachments: FileUpload[];
  marketplace: 'NORV_STORE';
  channel: 'FALE_CONOSCO_APP';
  business_type: BusinessType;
  purchase_type: string | null;
  recaptchatoken: string;
}

export interface FeedbackBody {
  ticket_id: ProtocolId;
  was_issue_solved: boolean;
  issue_solved_comment: string | null;
  channel: 'FALE_CONOSCO';
  is_final_feedback: true;
  /** Both are left out for an automatically resolved subject. */
  attendant_score?: number;
  attendant_comment?: string | null;
}

interface PageQuery {
  token: string;
  /** Starts at 0. */
  page?: number;
  per_page?: number;
  sort?: string;
  business_type?: BusinessType;
}

export interface Created {
  message?: { params?: ProtocolId[] };
  id?: ProtocolId;
  protocol?: ProtocolId;
}

export const createdProtocolId = (created?: Created | null): ProtocolId | undefined =>
  created?.message?.params?.[0] || created?.id || created?.protocol || undefined;

async function post(url: string, body: object, config: AxiosRequestConfig) {
  return rejectHtml(await http.post(url, body, config)).data;
}

async function getProtocolsPage(query: PageQuery): Promise<ProtocolPage> {
  const { token, page = 0, per_page = 10, sort = 'created_date,desc' } = query;
  const { data } = await http.get(`${AUTH}/tickets/`, {
    ...LIMIT,
    params: { page, per_page, sort, business_type: query.business_type ?? 'B2C' },
    headers: { Authorization: token.startsWith('Bearer ') ? token : bearer(token) },
  });
  return read(protocolPage, data);
}

export const protocolsServices = {
  async getFaleConoscoClientPrefill(clientId: string, business_type: BusinessType = 'B2C') {
    const url = `${OPEN}/tickets/faleconosco/client/vtex/${pathSegment(clientId)}`;
    const { data } = await http.get(url, { ...LIMIT, params: { business_type } });
    return read(clientPrefill, data);
  },

  getProtocolsPage,

  /** Null on any failure. */
  getAllProtocols: (query: PageQuery) => getProtocolsPage(query).catch(() => null),

  async getProtocol(id: ProtocolId): Promise<ProtocolRecord> {
    const { data } = await withAuthRetry((token) =>
      http.get(`${AUTH}/tickets/${pathSegment(id)}`, { ...LIMIT, ...authorized(token) }),
    );
    return { id, ...read(protocolDetails, data) };
  },

  /** An attachment's content as Base64. */
  async getProtocolFile(key: string): Promise<string> {
    const url = `${AUTH}/files/${keyPath(key)}`;
    const { data } = await withAuthRetry((token) =>
      http.get(url, { ...TRANSFER_LIMIT, ...authorized(token) }),
    );
    if (!data?.content || typeof data.content !== 'string') throw new Error('The file is empty');
    return data.content;
  },

  /** One photo or one text. This route takes the bare token. */
  async sendAnswer(body: { ticketId: ProtocolId; message?: string; attachments: FileUpload[] }) {
    const url = `${AUTH}/tickets/send-answer`;
    const send = (authorization: string) =>
      post(url, body, { ...limitOf(body), headers: { authorization } });
    await readBack(withAuthRetry(send));
  },

  /** Status 400 means that the rating period is over, 404 that the ticket does not exist. */
  async sendFeedback(body: FeedbackBody): Promise<void> {
    const url = `${AUTH}/tickets/send-client-feedback-from-fale-conosco`;
    await readBack(withAuthRetry((token) => post(url, body, { ...LIMIT, ...authorized(token) })));
  },

  createFaleConoscoProtocol: (body: NewProtocolBody): Promise<Created> =>
    readBack(post(`${OPEN}/tickets/faleconosco`, body, limitOf(body))),

  async registerProtocolForNotifications(body: { protocolId: string; email: string; fcm: string }) {
    const headers = { Accept: 'application/json', 'Content-Type': 'application/json' };
    return (await http.post(`${ADMIN_API}/super-app/protocols`, body, { ...LIMIT, headers })).data;
  },

  getOrdersByDocument: (body: object) => post(`${OPEN}/pedidos/doc`, body, LIMIT),

  createAutomaticSubjectProtocol: async (subject: string, body: object) =>
    readBack(
      post(`${OPEN}/tickets/faleconosco/automatic-subject/${keyPath(subject)}`, body, LIMIT),
    ),
};
