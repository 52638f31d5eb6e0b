import type { AxiosError, InternalAxiosRequestConfig } from 'axios';
import { environmentConstants } from '@/config/environmentConstants';

const NAME = 'VtexIdclientAutCookie';

/** The customer's session cookie. Without a token its value is "null". */
export const sessionCookie = (token: string | null) => `${NAME}=${token}`;

/** The session cookie twice: under the name of the shop's account and under its id. */
export const accountCookies = (token: string) =>
  [environmentConstants.MERCHANT_NAME_LOWER, environmentConstants.VTEX_ACCOUNT_ID]
    .map((account) => `${NAME}_${account}=${token}`)
    .join('; ');

/** The token in a header's session cookie. */
export const tokenInCookie = (header: string) =>
  new RegExp(`${NAME}[^=;]*=([^;]*)`).exec(header)?.[1];

export const hasSessionCookie = (config?: InternalAxiosRequestConfig) =>
  String(config?.headers.get('cookie')).includes(NAME);

/** Whether a request with the session cookie got a 401 or 403. */
export function isVtexSessionExpired({ config, response }: AxiosError): boolean {
  const refused = response?.status === 401 || response?.status === 403;
  return refused && hasSessionCookie(config);
}

/** Puts the token into every session cookie of the header, whatever the suffix of its name. */
export function updateCookieToken(header: string | undefined, token: string): string {
  if (!header) return sessionCookie(token);
  return header.replace(new RegExp(`(${NAME}[^=;]*=)[^;]*`, 'g'), (_pair, name) => name + token);
}
