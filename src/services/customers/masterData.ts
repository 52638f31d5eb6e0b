import type { AxiosResponse } from 'axios';
import { rejectHtml } from '../http/rejectHtml';
import { apiClient } from '../http/apiClient';
import { withCookie } from '../http/customerRequest';
import { isResponseLost } from '../http/isResponseLost';
import { flag, list, number, postedRecord, read, record, text, type ValueOf } from '../http/read';
import { customerKey } from '../session/currentCustomer';
import { userTokenStore } from '../session/userTokenStore';
import { createOwnChanges } from './ownChanges';
import { environmentConstants } from '@/config/environmentConstants';
import { extractNumbers, formatCPF } from '@/utils/formatters';
import { pathSegment } from '@/utils/pathSegment';

const { ADMIN_API, VTEX_END_POINT } = environmentConstants;

const customerFields = {
  id: text,
  email: text,
  firstName: text,
  lastName: text,
  /** The CPF. */
  document: text,
  documentType: text,
  phone: text,
  homePhone: text,
  isLGPDOptIn: flag,
  isSMSOptIn: flag,
  isNewsletterOptIn: flag,
  isCorporate: flag,
  /** The CNPJ. */
  corporateDocument: text,
  stateRegistration: text,
  businessPhone: text,
  tradeName: text,
  corporateName: text,
  birthDate: text,
  ageVerificationStatus: text,
  ageAdultSince: text,
  ageVerifiedDocument: text,
};
const customer = postedRecord(customerFields);
const customers = list(customer);

/** The customer's master-data record. Fields that were never filled in are null or missing. */
export type CustomerRecord = ValueOf<typeof customer> & {
  /** Written by the personal-data form, never read back. */
  origemCadastro?: string;
  disableStateRegistration?: boolean;
};

const address = postedRecord({
  id: text,
  /** The `id` of the customer's record. */
  userId: text,
  addressName: text,
  addressId: text,
  addressType: text,
  receiverName: text,
  postalCode: text,
  street: text,
  number: text,
  complement: text,
  reference: text,
  neighborhood: text,
  city: text,
  state: text,
  country: text,
  geoCoordinates: list(number),
});
export type AddressRecord = ValueOf<typeof address>;
export const addresses = list(address);

/** Customers or their addresses. */
export type Entity = 'CL' | 'AD';
type EntityRecord = CustomerRecord | AddressRecord;

/** By e-mail. */
const ownRecord = createOwnChanges<CustomerRecord>('@norvZuvido:ownRecord', customer);
/** By id. */
const ownAddresses = createOwnChanges<AddressRecord>('@norvZuvido:ownAddresses', address);

/** Call when the platform has changed the record of the customer with this e-mail. */
export const noteCustomerChange = (email: string, fields: CustomerRecord) =>
  ownRecord.note(customerKey(email), fields);

/** Call after a successful write. Without `saved`, the record was deleted. */
async function noteChange(
  { config }: AxiosResponse,
  entity: Entity,
  id: string | null | undefined,
  saved?: EntityRecord,
): Promise<void> {
  // The device must keep nothing of a customer who has left during the request.
  if (config.isSameCustomer?.() === false) return;
  if (entity === 'AD') await ownAddresses.note(id, saved && { ...saved, id });
  else if (saved && 'email' in saved) {
    await noteCustomerChange(saved.email ?? '', { ...saved, id });
  }
}

/** After a lost response, only the search can tell what an update or a deletion has done. */
async function forgetIfLost(error: unknown, entity: Entity, record: EntityRecord): Promise<never> {
  if (isResponseLost(error)) {
    if (entity === 'AD') await ownAddresses.forget(record.id ?? '');
    else if ('email' in record) await ownRecord.forget(customerKey(record.email ?? ''));
  }
  throw error;
}

async function withOwnChange(email: string, found: CustomerRecord = {}): Promise<CustomerRecord> {
  const change = (await ownRecord.recent()).find(({ key }) => key === customerKey(email));
  const changed = { ...found, ...change?.fields };
  // Without an id, only some fields of a record that was not found are known.
  return changed.id ? changed : found;
}

/** New addresses come first. */
async function withOwnAddresses(userId: string, found: AddressRecord[]): Promise<AddressRecord[]> {
  const changes = await ownAddresses.recent();
  const created = changes.flatMap(({ key, fields }) =>
    fields?.userId === userId && !found.some(({ id }) => id === key) ? fields : [],
  );
  const known = found.flatMap((each) => {
    const change = changes.find(({ key }) => key === each.id);
    if (!change) return each;
    return change.fields ? { ...each, ...change.fields } : [];
  });
  return [...created.reverse(), ...known];
}

const documents = (entity: Entity) => `/api/dataentities/${entity}/documents`;

async function searchDocument(document: string) {
  const url = `/api/dataentities/CL/search/document/${pathSegment(document)}`;
  const { data } = await apiClient.get(`${url}?_fields=email%2Cdocument`, await withCookie());
  return read(customers, data || []);
}

/** Customer and address records on the commerce platform. Every function rejects on failure. */
export const masterDataService = {
  /** The customer's record; an empty one when there is none. */
  async getDocuments(email: string, { skipSessionRenewal = false } = {}): Promise<CustomerRecord> {
    const query = `email=${pathSegment(email)}&_fields=${Object.keys(customerFields).join()}`;
    const config = { ...(await withCookie()), skipSessionRenewal };
    const { data } = await apiClient.get(`/api/dataentities/CL/search?${query}`, config);
    return withOwnChange(email, read(customers, data || [])[0]);
  },

  async hasDocumentByEmail(email: string): Promise<boolean> {
    const query = `email=${pathSegment(email)}&_fields=id,email&withoutCookie=true`;
    const url = `/api/dataentities/CL/search?${query}`;
    const { data } = await apiClient.get(url, await withCookie());
    return read(customers, data || []).length > 0;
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
    const { data } = await apiClient.get(url, await withCookie());
    return withOwnAddresses(id, read(addresses, data || []));
  },

  async sendDocumentEntity(record: EntityRecord, entity: Entity): Promise<AxiosResponse> {
    const response = await apiClient
      .post(documents(entity), record, await withCookie())
      .then(rejectHtml);
    await noteChange(response, entity, createdId(response), record);
    return response;
  },

  /** Saves a record that has an `id`, creates one that has none. */
  async updateDocumentEntity(record: EntityRecord, entity: Entity): Promise<AxiosResponse> {
    const { id, ...fields } = record;
    if (!id) return masterDataService.sendDocumentEntity(fields, entity);
    const body = { ...record, addressType: 'residencial' };
    const response = await apiClient
      .put(documents(entity), body, await withCookie())
      .then(rejectHtml)
      .catch((error) => forgetIfLost(error, entity, record));
    await noteChange(response, entity, id, body);
    return response;
  },

  async deleteDocumentEntity(id: string, entity: Entity): Promise<AxiosResponse> {
    const url = `${documents(entity)}/${pathSegment(id)}`;
    const response = await apiClient
      .delete(url, await withCookie())
      .then(rejectHtml)
      .catch((error) => forgetIfLost(error, entity, { id }));
    await noteChange(response, entity, id);
    return response;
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
    const owner = read(record({ user: text }), data || {});
    // An unreadable name must not count as an invalid token, which ends the session.
    if (data?.user && !owner.user) throw new Error('The platform named no user');
    return owner;
  },

  /**
   * Only removes the stored token, and has no caller. It was ordered, so ask the owner before removing
   * it. To log a customer out, call `handleLogout`.
   */
  logout: () => userTokenStore.removeToken(),
};

/** The id that the platform gave a new record. */
export function createdId({ data }: AxiosResponse): string | undefined {
  return data?.DocumentId ?? data?.id ?? data?.Id?.replace(/^(AD|CL)-/, '');
}
