import type { AxiosRequestConfig, AxiosResponse, InternalAxiosRequestConfig } from 'axios';
import { sameCustomer } from '../session/currentCustomer';
import { userTokenStore } from '../session/userTokenStore';
import { hasSessionCookie, sessionCookie } from './sessionCookie';

/** The customer for whom a request was made has logged out or was replaced by another. */
export class CustomerLeftError extends Error {
  name = 'CustomerLeftError';
  message = 'The request belongs to a session that has ended';
}

/** The config of a request on behalf of the logged-in customer: `get(url, await withCookie())`. */
export async function withCookie() {
  const isSameCustomer = sameCustomer();
  return { isSameCustomer, headers: { cookie: sessionCookie(await userTokenStore.getToken()) } };
}

/** Binds a request that carries the session cookie to the current session. */
export function bindToCustomer(config: InternalAxiosRequestConfig): InternalAxiosRequestConfig {
  if (hasSessionCookie(config)) config.isSameCustomer ??= sameCustomer();
  return config;
}

export function refuseIfCustomerLeft<Config extends AxiosRequestConfig>(config: Config): Config {
  if (config.isSameCustomer?.() === false) throw new CustomerLeftError();
  return config;
}

/** A read for a former customer fails. A write has taken effect, so it still reports its result. */
export function dropReadOfFormerCustomer(response: AxiosResponse): AxiosResponse {
  if (response.config.method === 'get') refuseIfCustomerLeft(response.config);
  return response;
}
