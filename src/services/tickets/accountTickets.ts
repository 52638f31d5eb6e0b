import { cleanRecord, recordsWith, rejectHtml } from '../cleanResponse';
import { apiClient } from '../http/apiClient';
import { sameCustomer } from '../session/currentCustomer';
import { portalTokens } from '../session/portalTokens';
import type { ProtocolId } from './protocolRecords';
import {
  protocolsAuthService,
  readOwnCredentials,
  TicketLoginNeededError,
} from './protocolsAuthService';
import { environmentConstants } from '@/config/environmentConstants';
import { isHttpError } from '@/platform/http';
import { pathSegment } from '@/utils/pathSegment';

// The older ticket routes. They belong to the admin back end and take the portal's id token.

const { ADMIN_API } = environmentConstants;

interface TicketResourceMessage {
  id?: string | number;
  /** "CLIENT" for the customer; any other value means customer service. */
  agent?: string;
  date?: string;
  message?: string;
}

export interface TicketResource {
  id: ProtocolId;
  creationDate?: string;
  subject?: string;
  /** True while the ticket waits for the customer's answer. */
  slaCounting?: boolean;
  orderId?: string;
  attachments?: unknown;
  marketplaceGenericMessages?: TicketResourceMessage[];
}

interface PortalTicketBody {
  cpf?: string;
  email?: string;
  phone?: string;
  orderNumber?: string;
  marketplace: 'NORV STORE B2C';
  subject: string;
  description: string;
  /** The picker's records, without the files' content. */
  attachments: object[];
  recaptchatoken: string;
}

/** The token goes without a scheme. Without one, the client adds the app's bearer token. */
const withPortalToken = (token?: string | null) => ({
  headers: token ? { Authorization: token } : {},
});

/** Stores the refresh token of the portal's login, if it gives one, and returns an id token. */
async function logInToPortal(): Promise<string | undefined> {
  const isSameCustomer = sameCustomer();
  const credentials = await readOwnCredentials();
  if (!credentials) return undefined;
  const { email: username, password } = credentials;
  const { idToken, refreshToken } = await protocolsAuthService.login({ username, password });
  if (!idToken || !refreshToken || !isSameCustomer()) return undefined;
  await portalTokens.handleIdTokenPontiva(idToken, refreshToken);
  return portalTokens.refreshTokenPontiva();
}

/** Oldest first. */
export async function getListTickets(): Promise<TicketResource[]> {
  const token =
    (await portalTokens.refreshTokenPontiva()) ?? (await logInToPortal().catch(() => undefined));
  const { data } = await apiClient
    .get(`${ADMIN_API}/tickets/0`, withPortalToken(token))
    .catch(async (error) => {
      const isRefused = isHttpError(error) && [401, 403].includes(error.response?.status ?? 0);
      throw isRefused && !(await readOwnCredentials()) ? new TicketLoginNeededError() : error;
    });
  const page = cleanRecord<{ _embedded?: { ticketResourceList?: TicketResource[] } }>(data);
  return recordsWith(page._embedded?.ticketResourceList, 'id');
}

export async function getTicket(id: ProtocolId): Promise<TicketResource> {
  const config = withPortalToken(await portalTokens.getIdTokenPontiva());
  const { data } = await apiClient.get(`${ADMIN_API}/ticket/${pathSegment(id)}`, config);
  const ticket = cleanRecord<Partial<TicketResource>>(data);
  const marketplaceGenericMessages = recordsWith(ticket.marketplaceGenericMessages);
  return { id, ...ticket, marketplaceGenericMessages };
}

export async function postAnswerCall(ticketId: ProtocolId, message: string): Promise<void> {
  const body = { ticketId, message, attachments: [] };
  rejectHtml(await apiClient.post(`${ADMIN_API}/tickets/send-answer`, body));
}

export async function createPortalTicket(body: PortalTicketBody): Promise<void> {
  rejectHtml(await apiClient.post(`${ADMIN_API}/tickets/customerguide`, body));
}
