import {
  AxiosHeaders,
  getAdapter,
  type AxiosAdapter,
  type AxiosError,
  type AxiosResponse,
  type CreateAxiosDefaults,
} from 'axios';

// A page may neither send `Cookie` nor read `Set-Cookie`. Both travel under other names, and the
// gateway that serves the page turns them back (sandbox/browserCookies.ts). Only fetch can leave
// out the browser's own cookies, and it does so for the page's own address, too.
const send = getAdapter('fetch');

const withCookies: AxiosAdapter = async (config) => {
  const headers = new AxiosHeaders(config.headers);
  if (headers.has('cookie')) headers.set('x-cookie', headers.get('cookie')).delete('cookie');

  // Callers see, and send again, the request as they made it.
  const unwrap = (response: AxiosResponse) => {
    const cookies = response.headers['x-set-cookie'];
    if (cookies) response.headers['set-cookie'] = JSON.parse(cookies);
    return Object.assign(response, { config });
  };
  try {
    return unwrap(await send({ ...config, headers }));
  } catch (error) {
    const { response } = error as AxiosError;
    if (response) unwrap(response);
    throw Object.assign(error as AxiosError, { config });
  }
};

export const transport = {
  withCredentials: false,
  adapter: withCookies,
} satisfies CreateAxiosDefaults;
