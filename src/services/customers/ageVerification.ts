import { apiClient } from '../http/apiClient';
import { withCookie } from '../http/customerRequest';
import { raw, read, record, text, type ValueOf } from '../http/read';
import { sameCustomer, useCurrentCustomer } from '../session/currentCustomer';
import { noteCustomerChange } from './masterData';
import { environmentConstants } from '@/config/environmentConstants';
import { isHttpError } from '@/platform/http';
import { extractNumbers } from '@/utils/formatters';

/** The federal registry's result for a CPF and birth date. */
export type AgeVerificationResult =
  /** `ageAdultSince` is the date of majority ("2002-05-14"), if known. */
  | { status: 'verified'; ageAdultSince: string | null }
  | { status: 'mismatch'; attemptsRemaining?: number }
  /** Too many attempts: blocked for a day. */
  | { status: 'blocked' }
  /** The CPF belongs to another account. */
  | { status: 'conflict' }
  | { status: 'alreadyVerified' }
  /** The request failed or the response was not understood. */
  | { status: 'unavailable' };

const answer = record({ status: text, code: text, ageAdultSince: text, attemptsRemaining: raw });
type Answer = ValueOf<typeof answer>;

const ADDRESS = `${environmentConstants.ADMIN_API}/super-app/age-verification`;
const AGE_VERIFICATION_TIMEOUT_MS = 20_000;

const mismatch = ({ attemptsRemaining: count }: Answer): AgeVerificationResult => ({
  status: 'mismatch',
  ...(typeof count === 'number' && { attemptsRemaining: count }),
});

function readResult(body: unknown): AgeVerificationResult {
  const result = read(answer, body);
  switch (result.status) {
    case 'verified':
      return { status: 'verified', ageAdultSince: result.ageAdultSince ?? null };
    case 'mismatch':
      return mismatch(result);
    case 'blocked':
      return { status: 'blocked' };
    default:
      return { status: 'unavailable' };
  }
}

function readRefusal(error: unknown): AgeVerificationResult {
  const { status, data } = (isHttpError(error) && error.response) || {};
  const refusal = answer(data, '') ?? {};
  if (status === 423) return { status: 'blocked' };
  if (status === 404 || status === 422) return mismatch(refusal);
  if (status === 409) {
    return { status: refusal.code === 'ALREADY_VERIFIED' ? 'alreadyVerified' : 'conflict' };
  }
  return { status: 'unavailable' };
}

/** The logged-in customer's verification status. Never rejects. */
export async function getAgeVerificationStatus(): Promise<AgeVerificationResult> {
  try {
    return readResult((await apiClient.get(`${ADDRESS}/status`, await withCookie())).data);
  } catch {
    return { status: 'unavailable' };
  }
}

const dayMonthYear = (date: Date) =>
  [
    String(date.getDate()).padStart(2, '0'),
    String(date.getMonth() + 1).padStart(2, '0'),
    String(date.getFullYear()).padStart(4, '0'),
  ].join('');

async function postValidation(cpf: string, birthDate: Date): Promise<AgeVerificationResult> {
  const body = { cpf: extractNumbers(cpf), nascimento: dayMonthYear(birthDate) };
  try {
    const config = { ...(await withCookie()), timeout: AGE_VERIFICATION_TIMEOUT_MS };
    return readResult((await apiClient.post(`${ADDRESS}/validate`, body, config)).data);
  } catch (error) {
    return readRefusal(error);
  }
}

/** Submits the CPF and birth date. A mismatch uses up an attempt. Never rejects. */
export async function validateAgeVerification(
  cpf: string,
  birthDate: Date,
): Promise<AgeVerificationResult> {
  const customer = useCurrentCustomer.getState();
  const isSameCustomer = sameCustomer();
  const result = await postValidation(cpf, birthDate);
  if (!isSameCustomer()) return result;
  // The purchase restriction reads the customer's record, which still shows the former status.
  const ageVerificationStatus = 'verified';
  if (result.status === 'verified') {
    const { ageAdultSince } = result;
    await noteCustomerChange(customer, { ageVerificationStatus, ageAdultSince });
  } else if (result.status === 'alreadyVerified') {
    await noteCustomerChange(customer, { ageVerificationStatus });
  }
  return result;
}
