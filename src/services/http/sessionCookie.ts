import type { AxiosError, InternalAxiosRequestConfig } from 'axios';

const NAME = 'VtexIdclientAutCookie';

/** The cookie that makes a call one of the customer's own; without a token it says "null". */
export const sessionCookie = (token: string | null) => `${NAME}=${token}`;

/** The token in a header's session cookie. */
export const tokenInCookie = (header: string) =>
  new RegExp(`${NAME}[^=;]*=([^;]*)`).exec(header)?.[1];

export const hasSessionCookie = (config?: InternalAxiosRequestConfig) =>
  String(config?.headers.get('cookie')).includes(NAME);

/** A refusal of a request that carries the session cookie. */
export function isVtexSessionExpired({ config, response }: AxiosError): boolean {
  const refused = response?.status === 401 || response?.status === 403;
  return refused && hasSessionCookie(config);
}

/** Every session cookie of the header, whatever its suffix, takes the new token. */
export function updateCookieToken(header: string | undefined, token: string): string {
  if (!header) return sessionCookie(token);
  return header.replace(new RegExp(`(${NAME}[^=;]*=)[^;]*`, 'g'), (_pair, name) => name + token);
}
