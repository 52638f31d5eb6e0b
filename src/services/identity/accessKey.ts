import { apiClient } from '../http/apiClient';
import { environmentConstants } from '@/config/environmentConstants';

const { MERCHANT_NAME_LOWER, VTEX_AUTH_URL } = environmentConstants;

const AUTHENTICATION = `${VTEX_AUTH_URL}/api/vtexid/pub/authentication`;
const FORM = { 'Content-Type': 'application/x-www-form-urlencoded' };

// The platform expects these URLs as written, so the body is not form-encoded again.
const START = [
  `callbackUrl=${VTEX_AUTH_URL}/api/vtexid/oauth/finish%3Fpopup%3Dtrue`,
  `scope=${MERCHANT_NAME_LOWER}`,
  'user=',
  'locale=pt-BR',
  'accountName=',
  `returnUrl=${VTEX_AUTH_URL}`,
  'appStart=true',
  'method=POST',
].join('&');

/** Starts an authentication and returns the token for the next two steps. */
export async function startAuthentication(): Promise<string> {
  const { data } = await apiClient.post(`${AUTHENTICATION}/start`, START, { headers: FORM });
  if (!data?.authenticationToken) throw new Error('The authentication could not be started');
  return data.authenticationToken;
}

/** E-mails the customer a six-digit access key. */
export async function sendAccessKey(email: string, authenticationToken: string): Promise<void> {
  await apiClient.postForm(`${AUTHENTICATION}/accesskey/send`, { email, authenticationToken });
}

interface NewPassword {
  login?: string;
  newPassword?: string;
  accessKey: string;
  authenticationToken?: string;
}

/** Sets the password using the e-mailed access key and returns the session token. */
export async function setPassword(fields: NewPassword): Promise<string> {
  const headers = { ...FORM, Cookie: '' };
  const { data } = await apiClient.post(`${AUTHENTICATION}/classic/setpassword`, fields, {
    headers,
  });
  if (!data?.authCookie?.Value) throw new Error('The platform set no password');
  return data.authCookie.Value;
}
