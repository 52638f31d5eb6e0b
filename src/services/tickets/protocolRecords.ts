import { recordsWith } from '../cleanResponse';

/** A ticket was created after the customer had left the form, so an open list lacks it. */
export const TICKET_CREATED_LATE_EVENT = 'TICKET_CREATED_LATE';

export type ProtocolId = string | number;
export type BusinessType = 'B2C' | 'B2B';

export interface ProtocolAttachment {
  name?: string;
  key?: string;
  s3_key?: string;
}

export interface ProtocolMessage {
  message?: string;
  date?: string;
  /** "CLIENT" for the customer; any other value means the attendant. */
  agent?: string;
  sender_type?: string;
  attachments?: ProtocolAttachment[];
}

interface ClientFeedback {
  date?: string;
  was_issue_solved?: boolean;
  issue_solved_comment?: string;
  /** 0 until the attendant has been rated, then 1 to 5. */
  attendant_score?: number;
  attendant_comment?: string;
  /** The rating asks only whether the issue was solved. */
  is_automatic_resolved_subject?: boolean;
  is_client_feedback_expired?: boolean;
}

/** A ticket. The back end has two names for several fields: take the first that is not empty. */
export interface ProtocolRecord {
  id: ProtocolId;
  orderId?: string;
  order_id?: string;
  creationDate?: string;
  created_date?: string;
  ticketStatus?: string;
  status?: string;
  subject?: string | string[];
  marketplaceGenericMessages?: ProtocolMessage[];
  generic_messages?: ProtocolMessage[];
  client_feedback?: ClientFeedback;
  is_client_feedback_expired?: boolean;
}

/** A page of tickets comes in one of two shapes. */
export interface ProtocolPage {
  _embedded?: { ticketFaleConoscoPageableResourceList?: ProtocolRecord[] };
  page?: { totalPages?: number };
  results?: ProtocolRecord[];
  info?: { pages?: number };
}

export type ProtocolSummary = Pick<
  ProtocolRecord,
  'id' | 'ticketStatus' | 'subject' | 'creationDate' | 'orderId'
>;

export interface ClientPrefill {
  full_name?: string;
  document?: string | number;
  email?: string;
  phone?: string | number;
  purchase_type?: string | null;
}

/** The contact data that the ticket back end holds for the customer. */
export type FaleConoscoPrefill = ClientPrefill & { business_type: BusinessType };

export const businessTypeOf = (customer: { isCorporate?: boolean | null } | ''): BusinessType =>
  customer && customer.isCorporate ? 'B2B' : 'B2C';

const normalizeProtocol = (record: ProtocolRecord) => ({
  ...record,
  orderId: record.orderId || record.order_id || '',
  creationDate: record.creationDate || record.created_date || '',
  ticketStatus: record.ticketStatus || record.status || '',
  subject: Array.isArray(record.subject) ? record.subject.join(', ') : record.subject,
});

export type NormalizedProtocol = ReturnType<typeof normalizeProtocol>;

/** The conversation, in the order received. */
export const getProtocolMessages = (record: Partial<ProtocolRecord>) =>
  [record.marketplaceGenericMessages, record.generic_messages]
    .map((messages) => recordsWith(messages))
    .find((messages) => messages.length > 0) ?? [];

export const getMessageAttachments = ({ attachments }: ProtocolMessage): ProtocolAttachment[] =>
  recordsWith(attachments).map((file) => ({ ...file, key: file.key || file.s3_key }));

/** The order of the first record that names one. */
export const getLinkedOrderId = (...records: (Partial<ProtocolRecord> | undefined)[]) =>
  records.map((record) => record?.orderId || record?.order_id).find(Boolean);

export function getProtocolsFromResponse(page?: ProtocolPage | null): NormalizedProtocol[] {
  const lists = [page?._embedded?.ticketFaleConoscoPageableResourceList, page?.results];
  const records = lists.find((list) => Array.isArray(list)) ?? [];
  return records.filter((record) => record?.id !== undefined).map(normalizeProtocol);
}

export const getTotalPagesFromResponse = (page?: ProtocolPage | null): number =>
  [page?.page?.totalPages, page?.info?.pages].find((count) => typeof count === 'number') ?? 0;

export const buildStoredPrefill = (
  { full_name, document, email, phone, purchase_type }: ClientPrefill,
  business_type: BusinessType,
): FaleConoscoPrefill => ({
  full_name,
  document,
  email,
  phone,
  purchase_type: purchase_type?.trim() || null,
  business_type,
});
