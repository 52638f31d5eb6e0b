import { flag, id, list, number, type Reader, record, text, type ValueOf } from '../http/read';

/** A ticket was created after the customer had left the form, so an open list lacks it. */
export const TICKET_CREATED_LATE_EVENT = 'TICKET_CREATED_LATE';

export type ProtocolId = string | number;
export type BusinessType = 'B2C' | 'B2B';

const protocolAttachment = record({ name: text, key: text, s3_key: text });
export type ProtocolAttachment = ValueOf<typeof protocolAttachment>;

const protocolMessage = record({
  message: text,
  date: text,
  /** "CLIENT" for the customer; any other value means the attendant. */
  agent: text,
  sender_type: text,
  attachments: list(protocolAttachment),
});
export type ProtocolMessage = ValueOf<typeof protocolMessage>;

const clientFeedback = record({
  date: text,
  was_issue_solved: flag,
  issue_solved_comment: text,
  /** 0 until the attendant has been rated, then 1 to 5. */
  attendant_score: number,
  attendant_comment: text,
  /** The rating asks only whether the issue was solved. */
  is_automatic_resolved_subject: flag,
  is_client_feedback_expired: flag,
});

const subjects = list(text);
const subject: Reader<string | string[]> = (value, at) =>
  Array.isArray(value) ? subjects(value, at) : text(value, at);

const fields = {
  id,
  orderId: text,
  order_id: text,
  creationDate: text,
  created_date: text,
  ticketStatus: text,
  status: text,
  subject,
  marketplaceGenericMessages: list(protocolMessage),
  generic_messages: list(protocolMessage),
  client_feedback: clientFeedback,
  is_client_feedback_expired: flag,
};

/** A ticket. The back end has two names for several fields: take the first that is not empty. */
export const protocolRecord = record(fields, 'id');
export type ProtocolRecord = ValueOf<typeof protocolRecord>;

/** A ticket requested by its id, which its record may lack. */
export const protocolDetails = record(fields);

/** A page of tickets comes in one of two shapes. */
export const protocolPage = record({
  _embedded: record({ ticketFaleConoscoPageableResourceList: list(protocolRecord) }),
  page: record({ totalPages: number }),
  results: list(protocolRecord),
  info: record({ pages: number }),
});
export type ProtocolPage = ValueOf<typeof protocolPage>;

export type ProtocolSummary = Pick<
  ProtocolRecord,
  'id' | 'ticketStatus' | 'subject' | 'creationDate' | 'orderId'
>;

const contactFields = {
  full_name: text,
  document: text,
  email: text,
  phone: text,
  purchase_type: text,
};
export const clientPrefill = record(contactFields);
export type ClientPrefill = ValueOf<typeof clientPrefill>;

/** The contact data that the ticket back end holds for the customer, as stored on the device. */
export const faleConoscoPrefill = record({ ...contactFields, business_type: text });
export type FaleConoscoPrefill = Omit<ValueOf<typeof faleConoscoPrefill>, 'purchase_type'> & {
  purchase_type?: string | null;
};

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
  [record.marketplaceGenericMessages, record.generic_messages].find(
    (messages) => messages?.length,
  ) ?? [];

export const getMessageAttachments = ({
  attachments = [],
}: ProtocolMessage): ProtocolAttachment[] =>
  attachments.map((file) => ({ ...file, key: file.key || file.s3_key }));

/** The order of the first record that names one. */
export const getLinkedOrderId = (...records: (Partial<ProtocolRecord> | undefined)[]) =>
  records.map((record) => record?.orderId || record?.order_id).find(Boolean);

export function getProtocolsFromResponse(page?: ProtocolPage | null): NormalizedProtocol[] {
  const lists = [page?._embedded?.ticketFaleConoscoPageableResourceList, page?.results];
  return (lists.find(Boolean) ?? []).map(normalizeProtocol);
}

export const getTotalPagesFromResponse = (page?: ProtocolPage | null): number =>
  page?.page?.totalPages ?? page?.info?.pages ?? 0;

export const buildStoredPrefill = (
  { full_name, document, email, phone, purchase_type }: ClientPrefill,
  business_type: BusinessType,
) => ({
  full_name,
  document,
  email,
  phone,
  purchase_type: purchase_type?.trim() || null,
  business_type,
});
