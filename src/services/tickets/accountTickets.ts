import { rejectHtml } from '../http/rejectHtml';
import { apiClient } from '../http/apiClient';
import { readBack } from '../http/lateReads';
import { flag, id, list, raw, read, record, text, type ValueOf } from '../http/read';
import { sameCustomer } from '../session/currentCustomer';
import { portalTokens } from '../session/portalTokens';
import type { ProtocolId } from './protocolRecords';
import {
  heldCredentials,
  protocolsAuthService,
  TicketLoginNeededError,
} from './protocolsAuthService';
import { environmentConstants } from '@/config/environmentConstants';
import { isHttpError } from '@/platform/http';
import { pathSegment } from '@/utils/pathSegment';

// The older ticket routes. They belong to the admin back end and take the portal's id token.

const { ADMIN_API } = environmentConstants;

const fields = {
  id,
  creationDate: text,
  subject: text,
  /** True while the ticket waits for the customer's answer. */
  slaCounting: flag,
  orderId: text,
  attachments: raw,
  marketplaceGenericMessages: list(
    record({
      id,
      /** "CLIENT" for the customer; any other value means customer service. */
      agent: text,
      date: text,
      message: text,
    }),
  ),
};
const ticketResource = record(fields, 'id');
export type TicketResource = ValueOf<typeof ticketResource>;
const ticketPage = record({ _embedded: record({ ticketResourceList: list(ticketResource) }) });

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

/** Returns the id token of the portal's login, which need not give a refresh token. */
async function logInToPortal(): Promise<string | undefined> {
  const isSameCustomer = sameCustomer();
  const credentials = await heldCredentials();
  if (!credentials) return undefined;
  const { email: username, password } = credentials;
  const { idToken, refreshToken } = await protocolsAuthService.login({ username, password });
  if (!idToken || !isSameCustomer()) return undefined;
  await portalTokens.handleIdTokenPontiva(idToken, refreshToken);
  return idToken;
}

/** Oldest first. */
export async function getListTickets(): Promise<TicketResource[]> {
  let loginFailure: unknown;
  const token =
    (await portalTokens.refreshTokenPontiva()) ??
    (await logInToPortal().catch((error) => void (loginFailure = error))) ??
    (await portalTokens.getIdTokenPontiva());
  const { data } = await apiClient
    .get(`${ADMIN_API}/tickets/0`, withPortalToken(token))
    .catch(async (error) => {
      if (!isHttpError(error) || ![401, 403].includes(error.response?.status ?? 0)) throw error;
      throw (await heldCredentials()) ? (loginFailure ?? error) : new TicketLoginNeededError();
    });
  return read(ticketPage, data)._embedded?.ticketResourceList ?? [];
}

export async function getTicket(ticketId: ProtocolId): Promise<TicketResource> {
  const config = withPortalToken(await portalTokens.getIdTokenPontiva());
  const { data } = await apiClient.get(`${ADMIN_API}/ticket/${pathSegment(ticketId)}`, config);
  return { id: ticketId, ...read(record(fields), data) };
}

export async function postAnswerCall(ticketId: ProtocolId, message: string): Promise<void> {
  const body = { ticketId, message, attachments: [] };
  await readBack(apiClient.post(`${ADMIN_API}/tickets/send-answer`, body).then(rejectHtml));
}

export async function createPortalTicket(body: PortalTicketBody): Promise<void> {
  await readBack(apiClient.post(`${ADMIN_API}/tickets/customerguide`, body).then(rejectHtml));
}
