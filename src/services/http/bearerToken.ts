import type { InternalAxiosRequestConfig } from 'axios';
import { appTokenStore } from '../session/appTokenStore';

export const bearer = (token: string | null | undefined) => `Bearer ${token}`;

/** Adds the app token unless the caller has set an Authorization header. */
export async function addBearerToken(
  config: InternalAxiosRequestConfig,
): Promise<InternalAxiosRequestConfig> {
  const token = await appTokenStore.getAuthToken();
  if (config.headers.has('Authorization')) return config;
  config.headers.set('Authorization', bearer(token));
  config.appToken = token;
  return config;
}
