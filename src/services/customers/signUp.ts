import { apiClient } from '../http/apiClient';
import { list, read, record, text, type ValueOf } from '../http/read';
import { masterDataService } from './masterData';
import { environmentConstants } from '@/config/environmentConstants';
import { isHttpError } from '@/platform/http';
import { extractNumbers, formatToDate } from '@/utils/formatters';
import { validateCPF } from '@/utils/validators';

const { ADMIN_API } = environmentConstants;

/** The customer records that have this CPF, or true for an invalid CPF, which counts as taken. */
export async function checkCPF(cpf: string) {
  const digits = extractNumbers(cpf);
  return validateCPF(digits) ? masterDataService.hasDocumentByCPF(digits) : true;
}

/** `nascimento` is the registry's birth date in ISO format. */
const registryEntry = record({ nascimento: text });

type CpfConsultResult =
  | { status: 'valid'; data: ValueOf<typeof registryEntry> }
  | { status: 'mismatch' }
  | { status: 'unavailable'; reason: { status?: number; code?: string } };

/** Asks the federal registry whether the CPF and the birth date belong together. Never rejects. */
export async function consultCPF(cpf: string, birthDate: Date): Promise<CpfConsultResult> {
  const body = { cpf: extractNumbers(cpf), nascimento: extractNumbers(formatToDate(birthDate)) };
  try {
    const { data } = await apiClient.post(`${ADMIN_API}/super-app/cpf/consultas`, body);
    return { status: 'valid', data: read(registryEntry, data) };
  } catch (error) {
    if (!isHttpError(error)) return { status: 'unavailable', reason: {} };
    const status = error.response?.status;
    if (status === 404) return { status: 'mismatch' };
    return { status: 'unavailable', reason: { status, code: error.code } };
  }
}

/** The e-mail domains that may not sign up, in lower case. */
export async function fetchInvalidEmailDomains(): Promise<string[]> {
  const { data } = await apiClient.get(`${ADMIN_API}/super-app/invalid-email-domains`);
  const domains = list(record({ domain: text }, 'domain'))(data, '') ?? [];
  return domains.map(({ domain }) => domain.trim().toLowerCase()).filter(Boolean);
}

/** Creates a customer record without a session. Only the legacy e-mail screen uses it. */
export async function createGuestRecord(record: { email?: string }): Promise<void> {
  await apiClient.post('api/dataentities/CL/documents/', record);
}
