import type { AxiosResponse } from 'axios';
import { recordsWith, rejectHtml } from './cleanResponse';
import { apiClient } from './http/apiClient';
import { withCookie } from './http/customerRequest';
import type { CheckoutAddress } from './orderForm';
import { userTokenStore } from './session/userTokenStore';
import { environmentConstants } from '@/config/environmentConstants';
import { extractNumbers, formatCPF } from '@/utils/formatters';
import { pathSegment } from '@/utils/pathSegment';

const { ADMIN_API, VTEX_END_POINT } = environmentConstants;

/** The customer's master-data record. Fields that were never filled in are null or missing. */
export interface CustomerRecord {
  id?: string | null;
  email?: string | null;
  firstName?: string | null;
  lastName?: string | null;
  /** The CPF. */
  document?: string | null;
  documentType?: string | null;
  phone?: string | null;
  homePhone?: string | null;
  isLGPDOptIn?: boolean | null;
  isSMSOptIn?: boolean | null;
  isNewsletterOptIn?: boolean | null;
  isCorporate?: boolean | null;
  /** The CNPJ. */
  corporateDocument?: string | null;
  stateRegistration?: string | null;
  businessPhone?: string | null;
  tradeName?: string | null;
  corporateName?: string | null;
  birthDate?: string | null;
  ageVerificationStatus?: string | null;
  ageAdultSince?: string | null;
  ageVerifiedDocument?: string | null;
  /** Written by the personal-data form, never read back. */
  origemCadastro?: string;
  disableStateRegistration?: boolean;
}

export interface AddressRecord extends CheckoutAddress {
  id?: string;
  /** The `id` of the customer's record. */
  userId?: string | null;
  addressName?: string | null;
}

/** Customers or their addresses. */
export type Entity = 'CL' | 'AD';
type EntityRecord = CustomerRecord | AddressRecord;

const CUSTOMER_FIELDS = [
  'id',
  'email',
  'firstName',
  'lastName',
  'document',
  'documentType',
  'phone',
  'homePhone',
  'isLGPDOptIn',
  'isSMSOptIn',
  'isNewsletterOptIn',
  'isCorporate',
  'corporateDocument',
  'stateRegistration',
  'businessPhone',
  'tradeName',
  'corporateName',
  'birthDate',
  'ageVerificationStatus',
  'ageAdultSince',
  'ageVerifiedDocument',
] satisfies (keyof CustomerRecord)[];

/** A captive portal can answer 200 with HTML instead of a list. */
function records<T extends object>({ data }: AxiosResponse): T[] {
  const list = data || [];
  if (!Array.isArray(list)) throw new Error('Master data answered something else than records');
  return recordsWith<T>(list);
}

const documents = (entity: Entity) => `/api/dataentities/${entity}/documents`;

async function searchDocument(document: string) {
  const url = `/api/dataentities/CL/search/document/${pathSegment(document)}`;
  const answer = await apiClient.get(`${url}?_fields=email%2Cdocument`, await withCookie());
  return records<Pick<CustomerRecord, 'email' | 'document'>>(answer);
}

/** Customer and address records on the commerce platform. Every function rejects on failure. */
export const masterDataService = {
  /** The customer's record; an empty one when there is none. */
  async getDocuments(email: string, { skipSessionRenewal = false } = {}): Promise<CustomerRecord> {
    const query = `email=${pathSegment(email)}&_fields=${CUSTOMER_FIELDS.join(',')}`;
    const config = { ...(await withCookie()), skipSessionRenewal };
    const answer = await apiClient.get(`/api/dataentities/CL/search?${query}`, config);
    return records<CustomerRecord>(answer)[0] ?? {};
  },

  async hasDocumentByEmail(email: string): Promise<boolean> {
    const query = `email=${pathSegment(email)}&_fields=id,email&withoutCookie=true`;
    const answer = await apiClient.get(`/api/dataentities/CL/search?${query}`, await withCookie());
    return records(answer).length > 0;
  },

  /** Finds the records with this CPF. Older records store it formatted. */
  async hasDocumentByCPF(cpf?: string | null) {
    const found = await searchDocument(extractNumbers(cpf));
    return found.length ? found : searchDocument(formatCPF(cpf));
  },

  async getEnderecosByEmail(email: string): Promise<AddressRecord | []> {
    const [first] = await masterDataService.getAllAddressesByEmail(email);
    return first ?? [];
  },

  async getAllAddressesByEmail(email: string): Promise<AddressRecord[]> {
    const { id } = await masterDataService.getDocuments(email);
    if (!id) return [];
    const url = `/api/dataentities/AD/search?userId=${pathSegment(id)}&_fields=_all`;
    return records<AddressRecord>(await apiClient.get(url, await withCookie()));
  },

  async sendDocumentEntity(record: EntityRecord, entity: Entity): Promise<AxiosResponse> {
    return apiClient.post(documents(entity), record, await withCookie()).then(rejectHtml);
  },

  /** Saves a record that has an `id`, creates one that has none. */
  async updateDocumentEntity(record: EntityRecord, entity: Entity): Promise<AxiosResponse> {
    const { id, ...fields } = record;
    if (!id) return masterDataService.sendDocumentEntity(fields, entity);
    const body = { ...record, addressType: 'residencial' };
    return apiClient.put(documents(entity), body, await withCookie()).then(rejectHtml);
  },

  async deleteDocumentEntity(id: string, entity: Entity): Promise<AxiosResponse> {
    return apiClient
      .delete(`${documents(entity)}/${pathSegment(id)}`, await withCookie())
      .then(rejectHtml);
  },

  /** Deletes the customer's account. */
  async deleteDocumentEntityV2(id: string): Promise<void> {
    await apiClient
      .delete(`${ADMIN_API}/dataentities/CL/document/${pathSegment(id)}`)
      .then(rejectHtml);
  },

  /** The owner of the stored token. `user` is missing when the token is not valid. */
  async getUserLogged(): Promise<{ user?: string }> {
    const url = `${VTEX_END_POINT}vtexid/pub/authenticated/user`;
    const { data } = await apiClient.get(url, await withCookie());
    if (data && typeof data !== 'object') throw new Error('The platform named no user');
    return data || {};
  },

  logout: () => userTokenStore.removeToken(),
};

/** The id that the platform gave a new record. */
export function createdId({ data }: AxiosResponse): string | undefined {
  return data?.DocumentId ?? data?.id ?? data?.Id?.replace(/^(AD|CL)-/, '');
}
