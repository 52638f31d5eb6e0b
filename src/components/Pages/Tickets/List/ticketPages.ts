import { useLoginSession } from '@/contexts/Login/loginSession';
import { masterDataService } from '@/services/customers/masterData';
import { sameCustomer } from '@/services/session/currentCustomer';
import {
  buildStoredPrefill,
  businessTypeOf,
  getProtocolsFromResponse,
  getTotalPagesFromResponse,
  type NormalizedProtocol,
} from '@/services/tickets/protocolRecords';
import {
  heldCredentials,
  isTokenRefused,
  loginNeededOr,
  protocolsAuthService,
  requireIdToken,
} from '@/services/tickets/protocolsAuthService';
import { protocolsServices } from '@/services/tickets/protocolsServices';
import { saveFaleConoscoPrefill, saveIdToken } from '@/services/tickets/protocolsStorage';
import type { LoadPage } from '@/stores/createPages';

/** The request for a page failed, as opposed to the login before it. Pages start at 0. */
export class PageError extends Error {
  readonly page: number;

  constructor(page: number) {
    super('The ticket page could not be loaded');
    this.page = page;
  }
}

/** A fresh token. Without a password (a browser after a reload) the stored one has to do. */
async function logIn(isSameCustomer: () => boolean): Promise<string> {
  const credentials = await heldCredentials();
  if (!credentials) return requireIdToken();
  const { email: username, password } = credentials;
  const { idToken } = await protocolsAuthService.login({ username, password });
  if (!idToken) throw new Error('The ticket login returned no token');
  // The list works without the stored token, and other screens log in again when it is missing.
  if (isSameCustomer()) saveIdToken(idToken).catch(() => undefined);
  return idToken;
}

/** Stores the contact data for the new-ticket form. Rejects only when the id search fails. */
async function refreshPrefill(isSameCustomer: () => boolean): Promise<void> {
  const { userData, userLogin } = useLoginSession.getState();
  const clientId =
    (userData && userData.id) || (await masterDataService.getDocuments(userLogin)).id;
  if (!clientId) return;
  const businessType = businessTypeOf(userData);
  try {
    const client = await protocolsServices.getFaleConoscoClientPrefill(clientId, businessType);
    if (isSameCustomer()) await saveFaleConoscoPrefill(buildStoredPrefill(client, businessType));
  } catch {
    // The form keeps its earlier prefill.
  }
}

/** The first page logs in to the ticket back end. Further pages reuse that token while it works. */
export function createTicketPages(): LoadPage<NormalizedProtocol> {
  let token = '';
  return async (number) => {
    const page = number - 1;
    const business_type = businessTypeOf(useLoginSession.getState().userData);
    const isSameCustomer = sameCustomer();
    if (page === 0 || !token) token = await logIn(isSameCustomer);
    if (page === 0 && isSameCustomer()) await refreshPrefill(isSameCustomer);
    try {
      const response = await protocolsServices.getProtocolsPage({ token, page, business_type });
      const isLast = number >= getTotalPagesFromResponse(response);
      return { items: getProtocolsFromResponse(response), isLast };
    } catch (error) {
      if (!isTokenRefused(error)) throw new PageError(page);
      token = '';
      throw await loginNeededOr(new PageError(page));
    }
  };
}
