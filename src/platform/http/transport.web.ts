import {
  AxiosHeaders,
  getAdapter,
  type AxiosAdapter,
  type AxiosError,
  type AxiosResponse,
  type CreateAxiosDefaults,
} from 'axios';

// A browser can neither send `Cookie` nor read `Set-Cookie`. Both travel under other names, and the
// gateway that serves the page renames them back, as the sandbox does. Only the fetch adapter can
// omit the browser's own cookies for the page's own origin.
const send = getAdapter('fetch');

const withCookies: AxiosAdapter = async (config) => {
  const headers = new AxiosHeaders(config.headers);
  if (headers.has('cookie')) headers.set('x-cookie', headers.get('cookie')).delete('cookie');

  // Restore the original config, so that a retry sends the request as the caller made it.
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
