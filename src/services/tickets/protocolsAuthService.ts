import { CustomerLeftError } from '../http/customerRequest';
import { LIMIT } from '../http/limits';
import { read, record, text } from '../http/read';
import { isLoginFresh } from '../identity/handleLogin';
import { biometricCredentials } from '../session/biometricCredentials';
import { sameCustomer } from '../session/currentCustomer';
import { getProtocolsToken, removeIdToken, saveIdToken } from './protocolsStorage';
import { environmentConstants } from '@/config/environmentConstants';
import { http, isHttpError } from '@/platform/http';

const LOGIN_URL = `${environmentConstants.PROTOCOLS_API}/no-auth/ms-ticket/v1/auth-faleconosco/login`;
const NOT_AUTHENTICATED = 'Não foi possível autenticar no sistema de protocolos.';

/**
 * The ticket token is missing or refused, and no valid password is held to get another: a browser
 * forgets it at a reload, and the customer can change it elsewhere. Screens answer with
 * `TicketLoginNeeded` or `useTicketAlert`.
 */
export class TicketLoginNeededError extends Error {
  name = 'TicketLoginNeededError';
  message = NOT_AUTHENTICATED;
}

export const isTokenRefused = (error: unknown) =>
  isHttpError(error) && error.response?.status === 401;

/** A password that the secure store refuses counts as missing: Android can lose the key of an entry. */
export const heldCredentials = () => biometricCredentials.read().catch(() => undefined);

const loginAnswer = record({ idToken: text, refreshToken: text });

async function login(body: { username: string; password: string }) {
  try {
    const answer = read(loginAnswer, (await http.post(LOGIN_URL, body, LIMIT)).data);
    isLoginFresh.setState(false, true);
    return answer;
  } catch (error) {
    // After a fresh login, the password is right and the ticket back end doesn't know the customer.
    const canLoginHelp = isTokenRefused(error) && !isLoginFresh.getState();
    throw canLoginHelp ? new TicketLoginNeededError() : error;
  }
}

/**
 * Null when there are no credentials, or when the login or the store fails. Rejects when the password
 * is refused.
 */
async function refreshIdToken(): Promise<string | null> {
  const isSameCustomer = sameCustomer();
  const credentials = await heldCredentials();
  if (!credentials) return null;
  try {
    const { idToken } = await login({
      username: credentials.email,
      password: credentials.password,
    });
    if (!idToken || !isSameCustomer()) return null;
    await saveIdToken(idToken);
    return idToken;
  } catch (error) {
    if (error instanceof TicketLoginNeededError) throw error;
    return null;
  }
}

const ensureIdToken = async () => (await getProtocolsToken()) || refreshIdToken();

/** Only a new login helps when no password is held; otherwise `failure` stands. */
export async function loginNeededOr(failure: unknown): Promise<unknown> {
  // The next request would only be refused again, perhaps with a whole photo.
  await removeIdToken().catch(() => undefined);
  return (await heldCredentials()) ? failure : new TicketLoginNeededError();
}

/** `ensureIdToken` that rejects when there is no token. */
export async function requireIdToken(): Promise<string> {
  const token = await ensureIdToken();
  if (!token) throw await loginNeededOr(new Error(NOT_AUTHENTICATED));
  return token;
}

/** Runs the request with the ticket token, and once more with a fresh one after a 401. */
async function withAuthRetry<Result>(request: (token: string) => Promise<Result>): Promise<Result> {
  const isSameCustomer = sameCustomer();
  const token = await requireIdToken();
  try {
    return await request(token);
  } catch (error) {
    if (!isTokenRefused(error)) throw error;
    if (!isSameCustomer()) throw new CustomerLeftError();
    const fresh = await refreshIdToken();
    if (!fresh) throw await loginNeededOr(error);
    return request(fresh);
  }
}

/** The ticket back end has its own login and token, separate from the platform's. */
export const protocolsAuthService = { login, refreshIdToken, ensureIdToken, withAuthRetry };
