import { LIMIT } from './limits';
import { environmentConstants } from '@/config/environmentConstants';
import { createHttpClient } from '@/platform/http';

/** The client of the login-attempt limiter: no app token, no renewal, no reports. */
export const proxyMaxRetriesClient = createHttpClient({
  ...LIMIT,
  baseURL: environmentConstants.PROXY_API,
  headers: { Accept: 'application/json' },
});

/** The `authStatus` of a login while the limiter blocks the account. */
export const AUTH_STATUS_LOGIN_MAX_RETRIES = 'LoginMaxRetriesExceeded';

export const LOGIN_MAX_RETRIES_MESSAGE =
  'Sua conta foi bloqueada por excesso de tentativas. Tente novamente em 1 hora.';
