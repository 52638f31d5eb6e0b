import type { AxiosResponse } from 'axios';
import { create } from 'zustand';
import {
  AUTH_STATUS_LOGIN_MAX_RETRIES,
  isLoginBlocked,
  notifyOnLoginAttemptFailure,
  notifyOnLoginAttemptSuccess,
} from './loginLimiter';
import { environmentConstants } from '@/config/environmentConstants';
import { createHttpClient, isHttpError } from '@/platform/http';

const { MERCHANT_NAME_LOWER, VTEX_AUTH_URL } = environmentConstants;

/** The client of the platform's e-mail and password login. */
const vtexAuthClient = createHttpClient({ timeout: 60_000 });

/** The platform's response to a login. */
export interface LoginAnswer {
  /** "Success", "WrongCredentials", "BlockedUser", "LoginMaxRetriesExceeded" or another. */
  authStatus?: string;
  /** `Value` is the customer's token. */
  authCookie?: { Value?: string } | null;
}

/** The response under `data`, or the error, which has no `data`. */
export type LoginResult = { data: LoginAnswer } | (Error & { data?: undefined });

/**
 * Whether the platform has accepted a password that the ticket back end has not accepted since. While
 * the ticket back end refuses it, another login can't help.
 */
export const isLoginFresh = create(() => false);

/** Whether the status counts as a failed attempt for the limiter. */
const isVtexLoginAttemptFailure = (authStatus?: string) =>
  authStatus === 'WrongCredentials' || authStatus === 'BlockedUser';

function postForm<Answer>(step: string, fields: Record<string, string>) {
  const url = `${VTEX_AUTH_URL}/api/vtexid/pub/authentication/${step}`;
  const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
  return vtexAuthClient.post<Answer | null>(url, fields, { headers });
}

async function startAuthentication(): Promise<string> {
  const { data } = await postForm<{ authenticationToken?: string }>('start', {
    callbackUrl: `${VTEX_AUTH_URL}/api/vtexid/oauth/finish%3Fpopup%3Dtrue`,
    scope: MERCHANT_NAME_LOWER,
    user: '',
    locale: 'pt-BR',
    accountName: '',
    returnUrl: VTEX_AUTH_URL,
    appStart: 'true',
    method: 'POST',
  });
  if (!data?.authenticationToken) throw new Error('The login could not be started');
  return data.authenticationToken;
}

async function validatePassword(
  login: string,
  password: string,
): Promise<AxiosResponse<LoginAnswer>> {
  const authenticationToken = await startAuthentication();
  const fields = { login, authenticationToken, password };
  const answer = await postForm<LoginAnswer>('classic/validate', fields);
  if (!answer.data?.authStatus && !answer.data?.authCookie)
    throw new Error('The login got no answer');
  return answer as AxiosResponse<LoginAnswer>;
}

function notifyLimiter(email: string, { authStatus, authCookie }: LoginAnswer): void {
  if (isVtexLoginAttemptFailure(authStatus)) notifyOnLoginAttemptFailure(email);
  else if (authCookie?.Value || authStatus === 'Success') notifyOnLoginAttemptSuccess(email);
}

/**
 * Logs in on the commerce platform unless the limiter blocks the account. Never rejects and stores
 * nothing: the caller runs `storeLoginToken`, `setUserToken` and `setLogin`.
 */
export async function handleLogin(login: string, password: string): Promise<LoginResult> {
  const email = (login ?? '').trim();
  if (await isLoginBlocked(email)) return { data: { authStatus: AUTH_STATUS_LOGIN_MAX_RETRIES } };
  try {
    const answer = await validatePassword(login, password);
    notifyLimiter(email, answer.data);
    if (answer.data.authCookie?.Value) isLoginFresh.setState(true, true);
    return answer;
  } catch (error) {
    const refusal = isHttpError(error) ? error.response?.data?.authStatus : undefined;
    if (isVtexLoginAttemptFailure(refusal)) notifyOnLoginAttemptFailure(email);
    return error as Error;
  }
}
